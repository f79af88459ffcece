import { olderStaff } from '../hospital/leeway.ts';
import type { Leeway, Leeways } from '../voice/leeway.ts';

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
const requestTask: Leeway = {
  ifAny: `timeDisplay forceTimes requestFormKey requestFormName requestWorkflowKey isApproverSelectionRequired
    removeRequestNoteRequiredType`,
};
const requestTaskOlder: Leeway = {
  ifAny: 'ForceTimes RequestFormKey RequestFormName RequestWorkflowKey IsApproverSelectionRequired',
};

const reason: Leeway = { ifAny: 'Message MessageData' };

/** How a request ended, or why it can't be sent as it is. */
const submission: Leeway = {
  ifAny: `Data ConflictStaffMembers ConflictTasks ConflictScheduleEntryDisplayNames FutureSchedule
    RequestSubmissionData`,
  inside: {
    Data: {
      days: 'Date',
      times: 'StartDateTimeLocal EndDateTimeLocal',
      ifAny: 'RequestKey StartDateTimeLocal EndDateTimeLocal Error ConflictData',
      inside: { ConflictData: reason },
    },
  },
};

const changedShift: Leeway = {
  days: 'scheduleDate',
  ifAny: 'scheduleStartTimeDisplay scheduleEndTimeDisplay displayName taskShiftKey notes',
};

/** Shown in colours of their own, where they have any. */
const coloured: Leeway = {
  inside: { Style: { spare: 'ColorForegroundHex ColorBackgroundHex' } },
};
const steps: Leeway = {
  ifAny: 'currentWorkflowStep nextWorkflowStep',
};
/** These calls refuse with "200 OK". */
const outcome: Leeway = { ifAny: 'hasError error' };
const unread: Leeway = { isUnread: true };

const form: Leeway = {
  inside: {
    fields: { ifAny: 'prompt value requestFormFieldValueKey staffMembers attachments' },
  },
};

export const requestLeeways: Leeways = {
  'GET request/config': { ifAny: 'IsBundlingTypeToChoose IsWaitlistingEnabled' },
  'GET request/staff': { inside: { Data: coloured } },
  'GET request/tasks': { inside: { items: requestTask } },
  'GET request/fetchTask': requestTask,
  'GET request/task': requestTaskOlder,
  'GET request/schedule': {
    spare: 'Schedule RequestAvailability',
    inside: {
      Schedule: {
        days: 'Date',
        times: 'StartDateTimeLocal EndDateTimeLocal',
        ifAny: 'StartDateTimeLocal EndDateTimeLocal',
        spare: 'TimeDisplayFormat',
      },
      RequestAvailability: {
        times: 'Date',
        isUnordered: true,
        inside: { ConflictReasons: reason },
      },
    },
  },
  'GET request/filterOptions': {
    inside: { filters: { newcomer: { filterType: 99 } } },
  },
  'POST mobileRequest/approvers': {
    ifAny: 'CurrentWorkflowStep',
    inside: { CurrentWorkflowStep: { ifAny: 'Approvers' } },
  },
  'GET mobileRequest/approverTags': coloured,
  'GET request/requestBundleApprovers': steps,

  'POST mobileRequest/addRequest': submission,
  'POST request/requestSplits': submission,
  'POST request': unread,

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
        newcomer: { RequestKey: '99999', Date: '2020-02-29', RequestStatus: 99, RequestType: 99 },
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
  'GET request/fetchCustomForm': { inside: { form } },
  'GET request/fetchCustomFormForRequestBundle': form,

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
