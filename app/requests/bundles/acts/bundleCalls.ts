import { RequestBundleEvent, RequestStatusType } from 'app/foundation/sharedTypes';
import type { CustomForm } from '../../state';
import type { OfBundle } from '../../taggedApi';
import type { bundleApi } from '../api';
import type { RequestBundleDetails } from '../bundleRecords';

export interface RequestBundlePostArgs {
  requestBundleKey: string;
  requestBundleEvent: RequestBundleEvent;
  isApproveAndNotify?: boolean;
  note?: string;
  /** The step in which the person has seen it. */
  currentRequestWorkflowStepOrder: number;
  approverUserKey?: string;
  /** That approver belongs to the same step: the bundle stays in it. */
  isCurrentStep?: boolean;
  /** As whoever sent the bundle has corrected it. */
  requestForm?: CustomForm;
}

type Sent = RequestBundlePostArgs & OfBundle;

export interface BundleCall {
  endpoint: Exclude<
    keyof typeof bundleApi.endpoints,
    'requestGetRequestBundleDetails' | 'requestGetRequestBundleLogs'
  >;
  getBody: (sent: Sent) => object;
  /** What is told when it was refused. */
  failure: string;
  /** What is told once it is done. */
  done: string;
  /** As which it ends. Left out: others go on with it. */
  status?: RequestStatusType;
  /** Looks at the bundle as it is afterwards: it tells whether a call was heard whose answer is lost. */
  isDone?: (bundle: RequestBundleDetails, sent: Sent) => boolean;
}

const { Approved, DeniedByAdmin, DeniedByStaff, Canceled } = RequestStatusType;

const pendingReject = (isPendingRejection: boolean): BundleCall => ({
  endpoint: 'requestPendingRejectRequest',
  getBody: (sent) => ({ ...keysOf(sent), isPendingRejection }),
  failure: 'Request not set to Pending Reject',
  done: isPendingRejection ? 'Request Set to Pending Reject' : 'Request Set to Pending',
  isDone: (bundle) => Boolean(bundle.isPendingRejection) === isPendingRejection,
});

const CALLS: { [Event in RequestBundleEvent]?: BundleCall } = {
  [RequestBundleEvent.ApprovedByAdmin]: {
    endpoint: 'requestApproveRequest',
    getBody: ({ isApproveAndNotify = false, note = '', ...sent }) => ({
      ...olderKeysOf(sent),
      ShouldNotifyNotificationList: isApproveAndNotify,
      BundleNote: note,
    }),
    failure: 'Request Not Approved',
    done: 'Request Approved',
    status: Approved,
    isDone: ({ status }) => status === Approved,
  },
  [RequestBundleEvent.RejectedByAdmin]: {
    endpoint: 'requestRejectRequest',
    getBody: ({ note = '', ...sent }) => ({ ...olderKeysOf(sent), BundleNote: note }),
    failure: 'Request Not Rejected',
    done: 'Request Rejected',
    status: DeniedByAdmin,
    isDone: ({ status }) => status === DeniedByAdmin || status === DeniedByStaff,
  },
  [RequestBundleEvent.Canceled]: {
    endpoint: 'requestUndoRequest',
    getBody: olderKeysOf,
    failure: 'Request Not Cancelled',
    done: 'Request Cancelled',
    status: Canceled,
    isDone: ({ status }) => status === Canceled,
  },
  [RequestBundleEvent.PendingRejected]: pendingReject(true),
  [RequestBundleEvent.PendingRejectionUndone]: pendingReject(false),
  [RequestBundleEvent.ReturnedToSubmitter]: {
    endpoint: 'requestReturnRequestToSubmitter',
    getBody: ({ note = '', ...sent }) => ({ ...keysOf(sent), note, isFromRequestPage: false }),
    failure: 'Request was not Returned',
    done: 'The request was returned.',
    isDone: (bundle) => Boolean(bundle.isReturnedToSubmitter),
  },
  [RequestBundleEvent.Resubmitted]: {
    endpoint: 'requestResubmitRequest',
    getBody: ({ approverUserKey, requestForm, ...sent }) => ({
      ...keysOf(sent),
      approverUserKey,
      requestForm: requestForm && projectResentForm(requestForm),
    }),
    failure: 'Request Not Re-Submitted',
    done: 'Request Re-Submitted',
    isDone: ({ isReturnedToSubmitter, status }) => !isReturnedToSubmitter && status !== Canceled,
  },
  [RequestBundleEvent.AdvanceRequestInWorkflow]: {
    endpoint: 'requestAdvanceRequestInWorkflow',
    getBody: (sent) => ({ ...stepOf(sent), approverUserKey: sent.approverUserKey }),
    failure: 'Request Not Advanced',
    done: 'Request Advanced',
    isDone: (bundle, { currentRequestWorkflowStepOrder: step }) =>
      bundle.currentRequestWorkflowStepOrder > step || bundle.status === Approved,
  },
};

const reassign: BundleCall = {
  endpoint: 'requestReassignRequestInWorkflow',
  getBody: (sent) => ({ ...stepOf(sent), approverUserKey: sent.approverUserKey ?? '' }),
  failure: 'Request Not Reassigned',
  done: 'Request Reassigned',
};

/** To hand a bundle on is another call than to leave it in its step for somebody else. */
export function findBundleCall({
  requestBundleEvent: event,
  isCurrentStep,
}: RequestBundlePostArgs): BundleCall | undefined {
  const isReassigned = isCurrentStep && event === RequestBundleEvent.AdvanceRequestInWorkflow;
  return isReassigned ? reassign : CALLS[event];
}

function keysOf({ companyKey, requestBundleKey }: OfBundle) {
  return { companyKey, requestBundleKey };
}

function olderKeysOf({ companyKey, requestBundleKey }: OfBundle) {
  return { CompanyKey: companyKey, RequestBundleKey: requestBundleKey };
}

const stepOf = ({ currentRequestWorkflowStepOrder, note = '', ...sent }: Sent) => ({
  ...keysOf(sent),
  currentWorkflowStepOrdinal: currentRequestWorkflowStepOrder,
  note,
});

/** Every field of it, unlike a form that is sent for the first time. */
const projectResentForm = ({ key: requestFormKey, fields }: CustomForm) => ({
  requestFormKey,
  values: fields.map(({ key: requestFieldKey, value, requestFormFieldValueKey }) => ({
    requestFieldKey,
    value,
    requestFormFieldValueKey,
  })),
});
