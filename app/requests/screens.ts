import { lazy, tabs } from 'app/session/navigation/screens';
import { RequestsBundleSummaryTabBar } from './bundles/summary/RequestsBundleSummaryTabBar';
import { RequestsTabBar } from './lists/RequestsTabBar';

/** Lent under the name of the stack. */
export const requestScreens = {
  RequestDetails: lazy(() => import('./details/RequestDetails'), 'RequestDetails'),
};

/** Lent as they are called here, and to the notification center under its own name. */
export const requestBundleScreens = {
  RequestBundleSummary: tabs(
    {
      RequestAssignments: lazy(
        () => import('./bundles/summary/RequestAssignments'),
        'RequestAssignments',
      ),
      RequestFormSummary: lazy(
        () => import('./bundles/summary/RequestFormSummary'),
        'RequestFormSummary',
      ),
      RequestLogs: lazy(() => import('./bundles/log/RequestLogs'), 'RequestLogs'),
    },
    { tabBar: RequestsBundleSummaryTabBar },
  ),
  RequestBundleAddNote: lazy(
    () => import('./bundles/notes/RequestBundleAddNote'),
    'RequestBundleAddNote',
  ),
  RequestBundleActionWithNote: lazy(
    () => import('./bundles/notes/RequestBundleActionWithNote'),
    'RequestBundleActionWithNote',
  ),
  RequestBundleSelectApprover: lazy(
    () => import('./bundles/approver/RequestBundleSelectApprover'),
    'RequestBundleSelectApprover',
  ),
  RequestBundleFilterApproverTags: lazy(
    () => import('./bundles/approver/RequestBundleFilterApproverTags'),
    'RequestBundleFilterApproverTags',
  ),
  RequestBundleSubmitApprover: lazy(
    () => import('./bundles/approver/RequestBundleSubmitApprover'),
    'RequestBundleSubmitApprover',
  ),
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
  RequestToRemove: lazy(() => import('./removing/RequestToRemove'), 'RequestToRemove'),
  RequestToRemoveSelectApprover: lazy(
    () => import('./removing/RequestToRemoveSelectApprover'),
    'RequestToRemoveSelectApprover',
  ),
  RequestToRemoveFilterApproverTags: lazy(
    () => import('./removing/RequestToRemoveFilterApproverTags'),
    'RequestToRemoveFilterApproverTags',
  ),
};

export const requestListScreens = {
  Requests: tabs(
    {
      RequestActionNeeded: lazy(() => import('./lists/RequestActionNeeded'), 'RequestActionNeeded'),
      RequestHistory: lazy(() => import('./lists/RequestHistory'), 'RequestHistory'),
      RequestLimits: lazy(() => import('./lists/limits/RequestLimits'), 'RequestLimits'),
    },
    { tabBar: RequestsTabBar },
  ),
  RequestSummary: lazy(() => import('./details/RequestSummary'), 'RequestSummary'),
  RequestChangeLogDetails: lazy(
    () => import('./changeTickets/RequestChangeLogDetails'),
    'RequestChangeLogDetails',
  ),
};

const requestDays = lazy(
  () => import('./days/RequestConflictsSchedule'),
  'RequestConflictsSchedule',
);

/** How a request is made. The first stack also shows the settings of the schedule. */
export const makeRequestScreens = {
  MakeGuidedRequest: lazy(() => import('./making/form/MakeGuidedRequest'), 'MakeGuidedRequest'),
  RequestLoadingLegend: lazy(
    () => import('./days/legend/RequestLoadingLegend'),
    'RequestLoadingLegend',
  ),
  RequestConflictsSchedule: requestDays,
};

export const makeRequestDetailScreens = {
  GuidedRequestSelectStaff: lazy(() => import('./making/pickers/SelectStaff'), 'SelectStaff'),
  GuidedRequestSelectTask: lazy(() => import('./making/pickers/SelectTask'), 'SelectTask'),
  GuidedRequestSelectApprover: lazy(() => import('./approvers/SelectApprover'), 'SelectApprover'),
  GuidedRequestSelectApproverFilter: lazy(
    () => import('./approvers/FilterApproverTags'),
    'FilterApproverTags',
  ),
  /** The older name of the same page. */
  GuidedRequestMakeRequestDateSelect: requestDays,
  ConfirmRequestSplit: lazy(
    () => import('./making/checking/ConfirmRequestSplit'),
    'ConfirmRequestSplit',
  ),
  RequestValidation: lazy(() => import('./making/checking/RequestValidation'), 'RequestValidation'),
  RequestValidationLegend: lazy(
    () => import('./making/checking/RequestValidationLegend'),
    'RequestValidationLegend',
  ),
  RequestSelectRequestType: lazy(
    () => import('./making/pickers/SelectRequestType'),
    'SelectRequestType',
  ),
  FilterTaskTags: lazy(() => import('./making/taskFilter/FilterTaskTags'), 'FilterTaskTags'),
  GuidedRequestCustomRequestForm: lazy(
    () => import('./forms/CustomRequestForm'),
    'CustomRequestForm',
  ),
};
