import { type Change, DAY } from './changes.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { button, buttonWith, seen } from './visible.ts';
import { openNotifications } from './ways.ts';

const approver = { canViewRequestActionNeededTab: true };

export const DECISION_CHANGES: Change[] = [
  {
    name: 'a note on a request',
    path: 'request/addRequestNote',
    prepare(service) {
      service.changeRights(MAYA, NORTHFIELD, approver);
      service.addRequest(NORTHFIELD, { date: DAY, task: 'EDU' });
    },
    async open(app) {
      await seen(app, 'Tab:Requests').click();
      await seen(app, new RegExp(`^Requests:ActionNeeded:${DAY}.*:ADD:EDU`)).click();
      await buttonWith(app, 'Add Note').click();
      await app.page.getByTestId('Alert:Prompt').fill('Ada covers');
    },
    press: (app) => app.text('Save').click(),
    done: 'Note Added|Ada covers',
    refused: 'Note',
    tab: 'Requests',
    beginning: 'RequestSummary:Approve',
  },
  {
    name: 'a change to the schedule',
    path: 'request/promoteChangeLogTicketV2',
    prepare: (service) => service.changeRights(MAYA, NORTHFIELD, approver),
    async open(app) {
      await seen(app, 'Tab:Requests').click();
      await seen(app, /^Request:ChangeLog:2026-06-21/).click();
      await button(app, 'Publish').click();
    },
    press: (app) => app.text('Send').click(),
    done: 'Ticket Promoted',
    refused: 'Not',
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
  {
    name: 'assignments that are confirmed',
    path: 'daily/confirmNotificationAssignment',
    prepare(service) {
      service.setSwitch(531, true);
      service.sendAssignments(MAYA, NORTHFIELD);
    },
    async open(app) {
      await openNotifications(app);
      await app.text('Your assignments on Wed, Jun 10').click();
    },
    press: (app) => button(app, 'Confirm').click(),
    done: 'Confirm: Done|Confirmed',
    refused: 'Not Confirmed',
    tab: 'Messages',
    beginning: 'Header:Messages',
  },
];
