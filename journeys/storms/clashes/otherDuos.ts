import type { App } from '../../support/app.ts';
import { NORTHFIELD, OWEN, PRIYA, SAMUEL } from '../../support/names.ts';
import { button, buttonWith, seen, shifts } from '../../support/visible.ts';
import { changeNamed, type Duo, type Side } from './side.ts';

const TODAY = '2026-06-10';

async function openPunch(app: App) {
  await shifts(app, TODAY).filter({ hasText: 'OPRA' }).first().click();
  await button(app, 'Manage Time Punches').click();
  await seen(app, 'ManageTimePunches:Punch').click();
}

const explain: Side = {
  ...changeNamed('a missing punch'),
  who: OWEN,
  name: 'explaining a punch',
  count: ({ punchRequests }) => punchRequests.filter(({ note }) => note === 'Badge').length,
  open: openPunch,
  async press(app) {
    await app.page.getByRole('textbox', { name: 'Note', exact: true }).fill('Badge');
    await button(app, 'Submit').click();
  },
  toldThere: 'has changed since',
};

const correct: Side = {
  ...explain,
  who: SAMUEL,
  name: 'correcting its start',
  tab: 'Schedules',
  count: ({ punches }) => punches.filter(({ start }) => start?.includes('T10:00')).length,
  async open(app) {
    await app.text('Schedule By Staff').click();
    await openPunch(app);
  },
  async press(app) {
    await seen(app, 'EditTimePunch:In Time').click();
    await app.page.getByRole('combobox', { name: 'Hour', exact: true }).selectOption('6');
    await button(app, 'Set In Time').click();
    await button(app, 'Submit').click();
  },
};

const archive: Side = {
  ...changeNamed('a conversation that is archived'),
  who: OWEN,
  invitation: (app) => buttonWith(app, 'Beds'),
  isOpen: ({ archived }) => archived.length === 0,
};

export const OTHER_DUOS: Duo[] = [
  {
    name: 'a punch is explained by a nurse and corrected by a scheduler',
    prepare(service) {
      service.removeShifts(OWEN, NORTHFIELD, TODAY);
      service.changeTimeClock(NORTHFIELD, { places: [], timeTasks: ['Regular'] });
      const key = service.addShift(OWEN, NORTHFIELD, {
        ...{ date: TODAY, task: 'ED D', start: '05:00', end: '08:00' },
        entry: { currentUserCanManageTimePunches: true, currentUserCanEditTimePunches: true },
      });
      const times = { start: `${TODAY}T09:00:00Z`, end: `${TODAY}T12:00:00Z` };
      service.addPunch(OWEN, NORTHFIELD, { ...times, shift: { key, date: TODAY } });
    },
    sides: [explain, correct],
  },
  {
    name: 'a conversation is archived and answered',
    prepare(service) {
      const message = { to: [OWEN], subject: 'Beds', content: 'Is bed 4 free?' };
      service.addMessage(PRIYA, NORTHFIELD, message);
    },
    sides: [archive, { ...changeNamed('a reply'), who: PRIYA }],
  },
];
