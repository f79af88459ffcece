import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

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

/** Shown in colours of their own, where they have any. */
const coloured: Leeway = {
  inside: { Style: { spare: 'ColorForegroundHex ColorBackgroundHex' } },
};
const steps: Leeway = {
  ifAny: 'currentWorkflowStep nextWorkflowStep',
};
const form: Leeway = {
  inside: {
    fields: { ifAny: 'prompt value requestFormFieldValueKey staffMembers attachments' },
  },
};

/** What is asked for on the way to a request. */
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

  'GET request/fetchCustomForm': { inside: { form } },
  'GET request/fetchCustomFormForRequestBundle': form,
};
