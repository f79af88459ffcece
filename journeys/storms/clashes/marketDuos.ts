import type { App } from '../../support/app.ts';
import { DAY } from '../../support/changes.ts';
import { MAYA, NORTHFIELD, OWEN, PRIYA } from '../../support/names.ts';
import { buttonWith, seen, shifts } from '../../support/visible.ts';
import { changeNamed, type Duo, isOf, type Side } from './side.ts';

const postedBy = (abbreviation: string) => (app: App) =>
  shifts(app, DAY).filter({ hasText: abbreviation });

async function openPosted(app: App, abbreviation: string) {
  await seen(app, 'Tab:Schedules').click();
  await app.text('Available Shifts With My Schedule').click();
  await postedBy(abbreviation)(app).click();
}

const pickUp = (who: string, poster: string): Side => ({
  ...changeNamed('a posted shift that is asked for'),
  who,
  name: 'picking a shift up',
  count: ({ shifts: all }) => all.filter(isOf(who)).length,
  async open(app) {
    await openPosted(app, poster);
    await buttonWith(app, 'Pick Up Shift').click();
  },
  done: 'Application Submitted|Shift Picked Up',
  record: 'June 11, 2026',
  invitation: postedBy(poster),
  isOpen: ({ postings }) =>
    postings.some(
      ({ shift, from, isRemoved }) => shift.date === DAY && !isRemoved && shift.staff === from,
    ),
});

const takeBack: Side = {
  ...pickUp(OWEN, 'OPRA'),
  name: 'taking it back',
  path: 'swapMarket/remove',
  count: ({ postings }) =>
    postings.filter(({ shift, isRemoved }) => shift.date === DAY && isRemoved).length,
  open: (app) => openPosted(app, 'OPRA'),
  press: (app) => buttonWith(app, /^Remove from/).click(),
  done: 'Removed from Available Shifts',
  // It stands there as their own.
  invitation: undefined,
};

const claim = (who: string): Side => ({
  ...changeNamed('a shift that is claimed'),
  who,
  name: 'claiming a place',
  count: ({ shifts: all }) => all.filter(isOf(who)).length,
  invitation: ({ page }) =>
    page.getByRole('checkbox', { name: 'Assignment Intensive Care Day', disabled: false }),
  // Who has it can give it back.
  isOpen: ({ shifts: all }) => all.some(isOf(who)),
});

/** The first who comes gets it. */
const post = (email: string): Duo['prepare'] =>
  function postShift(service) {
    const key = service.addShift(email, NORTHFIELD, { date: DAY, task: 'ED D' });
    service.postShift(NORTHFIELD, { key, date: DAY }, { marketType: 1 });
  };

export const MARKET_DUOS: Duo[] = [
  {
    name: 'two pick up the same shift',
    prepare: post(PRIYA),
    sides: [pickUp(OWEN, 'PNAI'), pickUp(MAYA, 'PNAI')],
  },
  {
    name: 'a posted shift is picked up and taken back',
    prepare: post(OWEN),
    sides: [pickUp(MAYA, 'OPRA'), takeBack],
  },
  {
    name: 'two claim the last place',
    prepare(service) {
      changeNamed('a shift that is claimed').prepare?.(service);
      const rights = { isScheduledUser: true, isSelfSchedulingEnabled: true };
      service.changeRights(OWEN, NORTHFIELD, rights);
    },
    sides: [claim(OWEN), claim(MAYA)],
  },
];
