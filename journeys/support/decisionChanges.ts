import type { App } from './app.ts';
import { type Change, DAY } from './changes.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { button, buttonWith, seen } from './visible.ts';
import { openNotifications } from './ways.ts';

const approver = { canViewRequestActionNeededTab: true };

async function openTracker(app: App) {
  await seen(app, 'Tab:Messages').click();
  await seen(app, 'NavTab:DailyAssignmentNotificationTracker').click();
}

const countConfirmed: Change['count'] = ({ assignments }) =>
  assignments.filter(({ status }) => status === 2).length;

export const DECISION_CHANGES: Change[] = [
  {
    name: 'a note on a request',
    path: 'request/addRequestNote',
    count: ({ requests }) => requests.flatMap(({ notes }) => notes).length,
    prepare(service, date = DAY) {
      service.changeRights(MAYA, NORTHFIELD, approver);
      service.addRequest(NORTHFIELD, { date, task: 'EDU' });
    },
    async open(app, day = DAY) {
      await seen(app, 'Tab:Requests').click();
      await seen(app, new RegExp(`^Requests:ActionNeeded:${day}.*:ADD:EDU`)).click();
      // What is open for a note keeps all news waiting.
      if (day !== DAY) return;
      await buttonWith(app, 'Add Note').click();
      await app.page.getByTestId('Alert:Prompt').fill('Ada covers');
    },
    press: (app) => app.text('Save').click(),
    done: 'Note Added|Ada covers',
    refused: 'Request Note Not Added',
    record: 'June 11, 2026',
    hasOthers: true,
    tab: 'Requests',
    beginning: 'RequestSummary:Approve',
  },
  {
    name: 'a change to the schedule',
    path: 'request/promoteChangeLogTicketV2',
    count: ({ tickets }) => tickets.flatMap(({ passed }) => passed).length,
    prepare: (service) => service.changeRights(MAYA, NORTHFIELD, approver),
    async open(app, day = DAY) {
      await seen(app, 'Tab:Requests').click();
      const date = day === DAY ? '2026-06-21' : '2026-06-19';
      await seen(app, new RegExp(`^Request:ChangeLog:${date}`)).click();
      if (day === DAY) await button(app, 'Publish').click();
    },
    press: (app) => app.text('Send').click(),
    done: 'Ticket Promoted',
    refused: 'Unable to promote ticket',
    record: 'June 21, 2026',
    hasOthers: true,
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
  {
    name: 'assignments that are confirmed',
    path: 'daily/confirmNotificationAssignment',
    count: countConfirmed,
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
  {
    name: 'a notice that is archived',
    path: 'notification/archiveBulk',
    count: ({ archived }) => archived.length,
    prepare: (service) => void service.addNotice(MAYA, NORTHFIELD, { type: 50, title: 'Beds' }),
    async open(app) {
      await openNotifications(app);
      await seen(app, 'Header:More').click();
      await app.text('Select To Archive').click();
      await app.page.getByRole('checkbox', { name: 'Beds' }).click();
    },
    press: (app) => button(app, 'Archive Selected').click(),
    done: '1 Archived',
    refused: 'Not Archived',
    tab: 'Messages',
    beginning: 'Header:Messages',
    isQuiet: true,
  },
  {
    name: 'a kind of notices that is switched off',
    path: 'notification/userPreference',
    count: ({ switchedOff }) => switchedOff.length,
    async open(app) {
      await openNotifications(app);
      await seen(app, 'Header:More').click();
      await app.text('Settings').click();
    },
    press: ({ page }) =>
      page.getByRole('switch', { name: 'Request Denied: Push Notification', exact: true }).click(),
    done: 'Saved',
    refused: 'Setting Not Saved',
    tab: 'Messages',
    beginning: 'Header:Settings',
    isQuiet: true,
  },
  {
    name: 'a status that a scheduler sets',
    path: 'tracker/SetConfirmationStatus',
    count: countConfirmed,
    prepare: (service) => service.changeRights(MAYA, NORTHFIELD, approver),
    async open(app) {
      await openTracker(app);
      await button(app, 'Status of PNAI: Unconfirmed').click();
    },
    press: (app) => app.text('Confirmed').last().click(),
    done: 'Status of PNAI: Confirmed|Status Changed',
    refused: 'Not',
    tab: 'Messages',
    beginning: 'NavTab:DailyAssignmentNotificationTracker',
  },
  {
    name: 'notices that are sent again',
    path: 'tracker/ResendNotifications',
    count: ({ assignments }) => assignments.length,
    prepare: (service) => service.changeRights(MAYA, NORTHFIELD, approver),
    async open(app) {
      await openTracker(app);
      await app.page.getByRole('checkbox', { name: 'Select PNAI' }).click();
    },
    press: (app) => button(app, 'Resend to Selected(1)').click(),
    done: 'Notifications Resent|Outdated',
    refused: 'Not Resent',
    tab: 'Messages',
    beginning: 'NavTab:DailyAssignmentNotificationTracker',
  },
];
