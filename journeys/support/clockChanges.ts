import type { Service } from '../../service/server.ts';
import type { Change } from './changes.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { button, seen, shifts } from './visible.ts';

const TODAY = '2026-06-10';
const THIS_MORNING = { start: `${TODAY}T09:00:00Z` };

/** Nobody has to choose one. */
const haveOnePlace = (service: Service['steer']) =>
  service.changeTimeClock(NORTHFIELD, { places: [], timeTasks: ['Regular'] });

export const CLOCK_CHANGES: Change[] = [
  {
    name: 'clocking in',
    path: 'timeclock/punches/clockin',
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
  {
    name: 'a missing punch',
    path: 'manageTimePunches/modifyTimePunch',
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
    refused: 'Not Saved',
    tab: 'Home',
    beginning: 'ManageTimePunches:Punch',
  },
];
