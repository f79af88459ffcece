import type { Service } from '../../service/server.ts';
import type { Change } from './changes.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { button, seen, shifts } from './visible.ts';

const TODAY = '2026-06-10';
const THIS_MORNING = { start: `${TODAY}T09:00:00Z` };

/** Nobody has to choose one. */
const haveOnePlace = (service: Service['steer']) =>
  service.changeTimeClock(NORTHFIELD, { places: [], timeTasks: ['Regular'] });

export const TRANSFER: Change = {
  name: 'a transfer',
  path: 'timeclock/punches/transfer',
  count: ({ punches }) => punches.length,
  prepare(service) {
    service.changeTimeClock(NORTHFIELD, { places: ['East Wing'], timeTasks: ['Regular'] });
    service.addPunch(MAYA, NORTHFIELD, { ...THIS_MORNING, place: 'Parking Deck' });
  },
  async open(app) {
    await button(app, 'Transfer').click();
    await seen(app, 'TimeClock:Location').click();
    await seen(app, 'TimeClock:Location:East Wing').first().click();
  },
  press: (app) => button(app, 'Submit Transfer').click(),
  done: 'Transfer Successful',
  refused: 'Transfer',
  tab: 'Home',
  beginning: 'Home:ClockOut',
};

export const CLOCK_CHANGES: Change[] = [
  {
    name: 'clocking in',
    path: 'timeclock/punches/clockin',
    count: ({ punches }) => punches.length,
    prepare: haveOnePlace,
    open: (app) => button(app, 'Clock In').waitFor(),
    press: (app) => button(app, 'Clock In').click(),
    done: 'Successfully Clocked In',
    refused: 'Clock In',
    tab: 'Home',
    beginning: 'Home:ClockOut',
  },
  {
    name: 'clocking out',
    path: 'timeclock/punches/clockout',
    count: ({ punches }) => punches.filter(({ end }) => end).length,
    prepare(service) {
      haveOnePlace(service);
      service.addPunch(MAYA, NORTHFIELD, THIS_MORNING);
    },
    open: (app) => button(app, 'Clock Out').waitFor(),
    press: (app) => button(app, 'Clock Out').click(),
    done: 'Successfully Clocked Out|Clock Out Successful',
    refused: 'Clock Out',
    tab: 'Home',
    beginning: 'Home:ClockIn',
  },
  TRANSFER,
  {
    name: 'punches that are attested to',
    path: 'managetimepunches/attestAllScheduleEntryTimePunches',
    count: ({ punches }) => punches.filter((one) => one.attestationMessageKey).length,
    prepare(service) {
      service.changeTimeClock(NORTHFIELD, { isAttested: true });
      const entry = { isTimePunchAttestationEnabled: true };
      const hours = { start: '05:00', end: '08:00' };
      const key = service.addShift(MAYA, NORTHFIELD, { date: TODAY, ...hours, entry });
      const shift = { key, date: TODAY };
      service.addPunch(MAYA, NORTHFIELD, { ...THIS_MORNING, end: `${TODAY}T12:00:00Z`, shift });
    },
    async open(app) {
      await shifts(app, TODAY).click();
      await button(app, 'Manage Time Punches').click();
      await button(app, 'Attest to All').click();
    },
    press: (app) => app.text('Yes').click(),
    done: 'Unattest to All|Attested',
    refused: 'Attest to All Failed',
    tab: 'Home',
    beginning: 'ManageTimePunches:Punch',
  },
  {
    name: 'a missing punch',
    path: 'manageTimePunches/modifyTimePunch',
    count: ({ punchRequests }) => punchRequests.length,
    prepare(service) {
      haveOnePlace(service);
      service.addShift(MAYA, NORTHFIELD, { date: TODAY, start: '05:00', end: '08:00' });
    },
    async open(app) {
      await shifts(app, TODAY).click();
      await button(app, 'Manage Time Punches').click();
      await seen(app, 'ManageTimePunches:Punch').click();
      await app.page.getByRole('textbox', { name: 'Note', exact: true }).fill('Badge left at home');
    },
    press: (app) => button(app, 'Submit').click(),
    done: 'Save Completed!|Time Punch Saved',
    refused: 'Not Submitted',
    tab: 'Home',
    beginning: 'ManageTimePunches:Punch',
  },
];
