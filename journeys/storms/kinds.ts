import type { Service } from '../../service/server.ts';
import type { Change } from '../support/changes.ts';
import { CLOCK_CHANGES } from '../support/clockChanges.ts';
import { DECISION_CHANGES } from '../support/decisionChanges.ts';
import { MESSAGE_CHANGES } from '../support/messageChanges.ts';
import { REQUEST_CHANGES } from '../support/requestChanges.ts';
import { SHIFT_CHANGES } from '../support/shiftChanges.ts';

export const KINDS: Change[] = [
  ...CLOCK_CHANGES,
  ...SHIFT_CHANGES,
  ...REQUEST_CHANGES,
  ...DECISION_CHANGES,
  ...MESSAGE_CHANGES,
];

type Records = ReturnType<Service['steer']['records']>;

/** How many changes of a kind the service has on record, by the path of their call. */
export const COUNTS: Record<string, (records: Records) => number> = {
  'timeclock/punches/clockin': ({ punches }) => punches.length,
  'timeclock/punches/clockout': ({ punches }) => punches.filter(({ end }) => end).length,
  'manageTimePunches/modifyTimePunch': ({ punchRequests }) => punchRequests.length,
  'swap/submitSwapCart': ({ swaps }) => swaps.length,
  'swap/staffApprove': ({ swaps }) =>
    swaps.filter(({ status }) => status !== 'waitsForStaff').length,
  'swap/submitSplitShift': ({ shifts }) => shifts.length,
  'swap/swapMarketCreate': ({ postings }) => postings.length,
  'swap/swapMarket/staffApplyForShift': ({ postings }) =>
    postings.flatMap(({ applications }) => applications).length,
  'selfscheduling/claim': ({ shifts }) => shifts.length,
  'mobileRequest/addRequest': ({ requests }) => requests.length,
  'request/approve': (records) => countDecided(records, 2),
  'request/reject': (records) => countDecided(records, -2),
  'request/addRequestNote': ({ requests }) => requests.flatMap(({ notes }) => notes).length,
  'request/promoteChangeLogTicketV2': ({ tickets }) =>
    tickets.flatMap(({ passed }) => passed).length,
  'daily/confirmNotificationAssignment': ({ assignments }) =>
    assignments.filter(({ status }) => status === 2).length,
  'messaging/*': ({ messages }) => messages.length,
  'sendPage/send': ({ pages }) => pages.length,
  'userSettings/ContactInformation/UpdateContactInformation': ({ contacts }) =>
    contacts.filter((one) => one?.mobilePhone.value === '555-0199').length,
};

/** Those of a bundle count as one. */
const countDecided = ({ requests }: Records, wanted: number) =>
  new Set(requests.filter(({ status }) => status === wanted).map((one) => one.bundleKey ?? one))
    .size;
