import { olderStaff } from '../hospital/leeway.ts';
import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

/** In lists. */
const request: Leeway = {
  days: 'date',
  times: 'submittedTimestampLocal startDateTimeLocalDisplay endDateTimeLocalDisplay',
  ifAny: 'requestBundleKey startDateTimeLocalDisplay endDateTimeLocalDisplay displayName',
  isUnordered: true,
};
const olderRequest: Leeway = {
  days: 'Date',
  times: 'SubmittedTimestampLocal StartDateTimeLocal EndDateTimeLocal',
  ifAny: 'RequestBundleKey StartDateTimeLocal EndDateTimeLocal',
  inside: { StaffMember: olderStaff },
};
const changedShift: Leeway = {
  days: 'scheduleDate',
  ifAny: 'scheduleStartTimeDisplay scheduleEndTimeDisplay displayName taskShiftKey notes',
};

/** These calls refuse with "200 OK". */
const outcome: Leeway = { ifAny: 'hasError error' };

/** Requests that were sent, and what is done with them. */
export const sentRequestLeeways: Leeways = {
  'GET request/actionNeededWithChangeLog': {
    inside: {
      items: request,
      changeLogs: {
        days: 'scheduleDate',
        times: 'submittedTimestampLocal',
        isUnordered: true,
        inside: { existingSchedule: changedShift, newSchedule: changedShift },
      },
    },
  },
  'GET request/history': {
    ifAny: 'Data',
    inside: {
      Data: {
        ...olderRequest,
        newcomer: {
          RequestKey: '99999',
          RequestBundleKey: null,
          Date: '2020-02-29',
          RequestStatus: 99,
          RequestType: 99,
        },
      },
    },
  },
  'GET request': {
    ...olderRequest,
    ifAny: `StartDateTimeLocal EndDateTimeLocal Note StatCredit ChangeLogTicketKey ScheduleViews
      StaffMemberPhoneNumbers`,
    spare: 'TimeDisplayFormat StaffDisplayFormat StaffContactInstructions TaskContactInstructions',
  },
  'GET request/requestBundleDetails': {
    ifAny: 'requestFormKey requestWorkflowKey',
    inside: { requests: { ...request, isUnordered: undefined } },
  },
  'GET request/requestBundleLogs': {
    ifAny:
      'assignedApprovalUserName currentRequestWorkflowStepName currentRequestWorkflowStepOrder',
    inside: {
      logs: {
        days: 'date',
        times: 'timestampLocal',
        ifAny: 'requestBundleEventType requestBundleEventName note',
      },
    },
  },
  'GET request/changeLogWorkflowDetail': {
    inside: {
      workflowSteps: {
        ifAny: 'claimedByUserName dateModifiedUtc isPublishStep promoteNoteRequired',
      },
    },
  },
  'POST request/approve': unread,
  'POST request/reject': unread,
  'POST request/undo': unread,
  'POST request/removeFromWaitlist': unread,
  'POST request/addRequestBundleApprovalNote': outcome,
  'POST request/advanceRequestInWorkflow': outcome,
  'POST request/reassignRequestInWorkflow': outcome,
  'POST request/returnRequestToSubmitter': outcome,
  'POST request/pendingRejectRequest': outcome,
  'POST request/resubmitRequest': outcome,
  'POST request/promoteChangeLogTicketV2': { ifAny: 'hasError message' },
  'POST request/rejectChangeLogTicketV2': { ifAny: 'hasError message' },
};
