import { comingDetails, comingPage, lazy, noBarYet, tabs } from 'app/session/navigation/screens';

/** Lent under the name of the stack. */
export const requestScreens = { RequestDetails: comingDetails('Request Detail') };

/** Lent as they are called here, and to the notification center under its own name. */
export const requestBundleScreens = {
  RequestBundleSummary: tabs(
    {
      RequestAssignments: comingDetails('Request Summary'),
      RequestFormSummary: comingDetails('Request Summary'),
      RequestLogs: comingDetails('Request Summary'),
    },
    noBarYet,
  ),
  RequestBundleAddNote: comingDetails('Add Request Note'),
  RequestBundleActionWithNote: comingDetails('Add Request Note'),
  RequestBundleSelectApprover: comingDetails('Select Approver'),
  RequestBundleFilterApproverTags: comingDetails('Filter Approvers'),
  RequestBundleSubmitApprover: comingDetails('Select Approver'),
  RequestBundleFormSelectedNotifyStaffPage: lazy(
    () => import('./forms/pages/RequestBundleFormSelectedNotifyStaffPage'),
    'RequestBundleFormSelectedNotifyStaffPage',
  ),
};

/** The fields of a request's form, lent under the name of the flow that fills it in. */
export const requestFormScreens = {
  RequestFormDropDownSelect: lazy(
    () => import('./forms/pages/RequestFormDropDownSelect'),
    'RequestFormDropDownSelect',
  ),
  RequestFormAutoCompleteSelect: lazy(
    () => import('./forms/pages/RequestFormAutocompleteSelect'),
    'RequestFormAutocompleteSelect',
  ),
  RequestFormNotifyStaffSelect: lazy(
    () => import('./forms/pages/RequestFormNotifyStaffSelect'),
    'RequestFormNotifyStaffSelect',
  ),
};

/** Lent under their own names. */
export const requestToRemoveScreens = {
  RequestToRemove: comingDetails('Request To Remove'),
  RequestToRemoveSelectApprover: comingDetails('Select Approver'),
  RequestToRemoveFilterApproverTags: comingDetails('Filter Approvers'),
};

export const requestListScreens = {
  Requests: tabs(
    {
      RequestActionNeeded: comingPage('Requests', 'calendar-plus-o'),
      RequestHistory: comingPage('Requests', 'calendar-plus-o'),
      RequestLimits: comingPage('Requests', 'calendar-plus-o'),
    },
    noBarYet,
  ),
  RequestSummary: comingDetails('Request Summary'),
  RequestChangeLogDetails: comingDetails('Requests'),
};

/** How a request is made. The first stack also shows the settings of the schedule. */
export const makeRequestScreens = {
  MakeGuidedRequest: lazy(() => import('./making/form/MakeGuidedRequest'), 'MakeGuidedRequest'),
  RequestLoadingLegend: comingDetails('Create Request'),
  RequestConflictsSchedule: comingDetails('Select Request Days'),
};

export const makeRequestDetailScreens = {
  GuidedRequestSelectStaff: lazy(() => import('./making/pickers/SelectStaff'), 'SelectStaff'),
  GuidedRequestSelectTask: lazy(() => import('./making/pickers/SelectTask'), 'SelectTask'),
  GuidedRequestSelectApprover: comingDetails('Select Approver'),
  GuidedRequestSelectApproverFilter: comingDetails('Filter Approvers'),
  GuidedRequestMakeRequestDateSelect: comingDetails('Create Request'),
  ConfirmRequestSplit: comingDetails('Request Split Confirmation'),
  RequestValidation: comingPage('Requests'),
  RequestValidationLegend: comingDetails('Requests'),
  RequestSelectRequestType: comingDetails('Select Type'),
  FilterTaskTags: comingDetails('Filter Tasks'),
  GuidedRequestCustomRequestForm: lazy(
    () => import('./forms/CustomRequestForm'),
    'CustomRequestForm',
  ),
};
