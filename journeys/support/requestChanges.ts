import type { App } from './app.ts';
import { type Change, DAY, giveShift, inWords, openShift } from './changes.ts';
import { chooseDays, chooseTask } from './makeRequest.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { buttonWith, seen } from './visible.ts';

const approver = { canViewRequestActionNeededTab: true };

async function openRequest(app: App, day = DAY) {
  await seen(app, 'Tab:Requests').click();
  await seen(app, new RegExp(`^Requests:ActionNeeded:${day}.*:ADD:EDU`)).click();
}

/** Those of a bundle count as one. */
const countDecided =
  (wanted: number): Change['count'] =>
  ({ requests }) =>
    new Set(requests.filter(({ status }) => status === wanted).map((one) => one.bundleKey ?? one))
      .size;

export const REQUEST_CHANGES: Change[] = [
  {
    name: 'a request',
    path: 'mobileRequest/addRequest',
    count: ({ requests }) => requests.length,
    async open(app, day = DAY) {
      await seen(app, 'Tab:Requests').click();
      await buttonWith(app, 'Create Request').click();
      await chooseTask(app, 'VAC');
      await chooseDays(app, 'Start Date', inWords(day), inWords(day));
    },
    press: (app) => buttonWith(app, 'Submit').click(),
    done: 'Request Submission Successful',
    refused: 'Request Not Submitted',
    record: 'Vacation on June 11, 2026, Maya Brooks',
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
  {
    name: 'a request to be taken off a shift',
    path: 'mobileRequest/addRequest',
    count: ({ requests }) => requests.length,
    prepare: giveShift('ED D'),
    open: (app, day) => openShift(app, 'Request To Remove', day),
    press: (app) => buttonWith(app, 'Submit').click(),
    done: 'Success! Your request was submitted',
    refused: 'Request Not Submitted',
    record: 'Removal from Emergency Day on June 11, 2026, Maya Brooks',
    hasOthers: true,
    tab: 'Home',
    beginning: 'Header:Assignment Detail',
  },
  {
    name: 'a request that is approved',
    path: 'request/approve',
    count: countDecided(2),
    prepare(service, date = DAY) {
      service.changeRights(MAYA, NORTHFIELD, approver);
      service.addRequest(NORTHFIELD, { date, task: 'EDU' });
    },
    open: openRequest,
    press: (app) => seen(app, 'RequestSummary:Approve').click(),
    done: 'Request Approved',
    refused: 'Request Not Approved',
    record: 'June 11, 2026',
    hasOthers: true,
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
  {
    name: 'requests that are rejected together',
    path: 'request/reject',
    count: countDecided(-2),
    prepare(service, day = DAY) {
      const rights = { ...approver, isRequestBundlingAndWorkflowsEnabled: true };
      service.changeRights(MAYA, NORTHFIELD, rights);
      for (const date of [day, '2026-06-16']) {
        service.addRequest(NORTHFIELD, { date, task: 'EDU', bundleKey: `from ${day}` });
      }
    },
    async open(app, day) {
      await openRequest(app, day);
      await buttonWith(app, 'Reject').click();
      await app.page.getByRole('textbox').fill('Too many are away');
    },
    press: (app) => buttonWith(app, 'Confirm Reject').click(),
    done: 'Request Rejected',
    refused: 'Request Not Rejected',
    record: 'June 11, 2026',
    hasOthers: true,
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
];
