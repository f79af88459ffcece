import type { App } from './app.ts';
import { type Change, DAY, giveShift, openShift } from './changes.ts';
import { chooseDays, chooseTask } from './makeRequest.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { buttonWith, seen } from './visible.ts';

const approver = { canViewRequestActionNeededTab: true };

async function openRequest(app: App) {
  await seen(app, 'Tab:Requests').click();
  await seen(app, new RegExp(`^Requests:ActionNeeded:${DAY}.*:ADD:EDU`)).click();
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
    async open(app) {
      await seen(app, 'Tab:Requests').click();
      await buttonWith(app, 'Create Request').click();
      await chooseTask(app, 'VAC');
      await chooseDays(app, 'Start Date', 'June 11', 'June 11');
    },
    press: (app) => buttonWith(app, 'Submit').click(),
    done: 'Request Submission Successful',
    refused: 'Request Not Submitted',
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
  {
    name: 'a request to be taken off a shift',
    path: 'mobileRequest/addRequest',
    count: ({ requests }) => requests.length,
    prepare: giveShift('ED D'),
    open: (app) => openShift(app, 'Request To Remove'),
    press: (app) => buttonWith(app, 'Submit').click(),
    done: 'Success! Your request was submitted',
    refused: 'Request Not Submitted',
    tab: 'Home',
    beginning: 'Header:Assignment Detail',
  },
  {
    name: 'a request that is approved',
    path: 'request/approve',
    count: countDecided(2),
    prepare(service) {
      service.changeRights(MAYA, NORTHFIELD, approver);
      service.addRequest(NORTHFIELD, { date: DAY, task: 'EDU' });
    },
    open: openRequest,
    press: (app) => seen(app, 'RequestSummary:Approve').click(),
    done: 'Request Approved',
    refused: 'Request Not Approved',
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
  {
    name: 'requests that are rejected together',
    path: 'request/reject',
    count: countDecided(-2),
    prepare(service) {
      const rights = { ...approver, isRequestBundlingAndWorkflowsEnabled: true };
      service.changeRights(MAYA, NORTHFIELD, rights);
      for (const date of [DAY, '2026-06-13']) {
        service.addRequest(NORTHFIELD, { date, task: 'EDU', bundleKey: 'days' });
      }
    },
    async open(app) {
      await openRequest(app);
      await buttonWith(app, 'Reject').click();
      await app.page.getByRole('textbox').fill('Too many are away');
    },
    press: (app) => buttonWith(app, 'Confirm Reject').click(),
    done: 'Request Rejected',
    refused: 'Request Not Rejected',
    tab: 'Requests',
    beginning: 'NavTab:RequestHistory',
  },
];
