import { RequestBundleEvent, RequestNoteRequired } from 'app/foundation/sharedTypes';
import { isPending, RequestDetailsAction } from '../../state';
import type { RequestBundleDetails } from '../bundleRecords';

/** What a person can do with a bundle. */
export interface BundleAct {
  event: RequestBundleEvent;
  title: string;
  /** Those who follow the schedule are told of the approval as well. */
  isApproveAndNotify?: boolean;
  testProperty?: string;
}

/** At once, with a note that is asked for first, or with the approver who decides next. */
type Way = 'atOnce' | 'throughNote' | 'throughApprover';

export interface OfferedAct {
  act: BundleAct;
  way: Way;
}

const {
  RejectedByAdmin,
  Canceled,
  ApprovedByAdmin,
  PendingRejected,
  PendingRejectionUndone,
  ReturnedToSubmitter,
  Resubmitted,
  AdvanceRequestInWorkflow,
} = RequestBundleEvent;

const cancel: BundleAct = { event: Canceled, title: 'Cancel Request' };
const cancelReturned: BundleAct = { ...cancel, testProperty: 'RequestSummary:Cancel' };
const resubmit: BundleAct = {
  event: Resubmitted,
  title: 'Re-Submit',
  testProperty: 'RequestAssignment:Resubmit',
};
const reject: BundleAct = {
  event: RejectedByAdmin,
  title: 'Reject',
  testProperty: 'RequestSummary:Reject',
};
const approve: BundleAct = {
  event: ApprovedByAdmin,
  title: 'Approve',
  testProperty: 'RequestAssignment:Approve',
};
const advance: BundleAct = {
  event: AdvanceRequestInWorkflow,
  title: 'Advance',
  testProperty: 'RequestAssignment:Approve',
};
const setPending: BundleAct = { event: PendingRejectionUndone, title: 'Set: Pending' };
const setPendingRejected: BundleAct = { event: PendingRejected, title: 'Set: Pending Rejected' };
const giveBack: BundleAct = { event: ReturnedToSubmitter, title: 'Return' };
const approveAndNotify: BundleAct = {
  event: ApprovedByAdmin,
  title: 'Approve & Notify',
  isApproveAndNotify: true,
};

/** What the person has to do with the company. */
interface Circumstances {
  isPendingRejectionEnabled: boolean;
  /** Of the staff member that they are, where they are one. */
  ownStaffKey?: string;
}

type Row = {
  openedFor: RequestDetailsAction;
  isFor: (bundle: RequestBundleDetails, isSender: boolean) => boolean | undefined;
  buttons: readonly BundleAct[];
  /** Behind the three dots. Without any there are no dots. */
  options?: readonly BundleAct[];
};

const { Pending, Undo } = RequestDetailsAction;

/** Who is offered what while nothing is decided: the first row that fits. */
const ROWS: readonly Row[] = [
  {
    openedFor: Undo,
    // A form that can be corrected here can be sent here.
    isFor: (bundle) => bundle.currentUserCanUndoRequest && bundle.isReturnedToSubmitter,
    buttons: [cancelReturned, resubmit],
  },
  { openedFor: Undo, isFor: (bundle) => bundle.currentUserCanUndoRequest, buttons: [cancel] },
  {
    openedFor: Pending,
    isFor: (bundle, isSender) => bundle.isReturnedToSubmitter && isSender,
    buttons: [cancelReturned, resubmit],
  },
  // An approver has it open still, or comes by an old notice: one tap would cancel a colleague's days off.
  { openedFor: Pending, isFor: (bundle) => bundle.isReturnedToSubmitter, buttons: [] },
  {
    openedFor: Pending,
    isFor: (bundle) => bundle.currentUserCanApproveOrRejectRequest,
    buttons: [reject, approve],
    options: [giveBack, approveAndNotify],
  },
  {
    openedFor: Pending,
    isFor: (bundle) => bundle.currentUserCanAdvanceRequest,
    buttons: [reject, advance],
    options: [giveBack],
  },
];

export function offerBundleActs(
  bundle: RequestBundleDetails,
  showActions: RequestDetailsAction | undefined,
  { isPendingRejectionEnabled, ownStaffKey }: Circumstances,
): { buttons: OfferedAct[]; options: OfferedAct[] } {
  const isOwn = ownStaffKey !== undefined && ownStaffKey === bundle.staffMemberKey;
  // Some send requests for others.
  const isSender = isOwn || bundle.currentUserCanUndoRequest === true;
  const row = ROWS.find(
    ({ openedFor, isFor }) => openedFor === showActions && isFor(bundle, isSender),
  );
  if (!row || !isPending(bundle.status)) return { buttons: [], options: [] };

  const { buttons, options = [] } = row;
  const pendingRejection = bundle.isPendingRejection ? setPending : setPendingRejected;
  const isSettable = isPendingRejectionEnabled && options.length > 0;
  const offer = (act: BundleAct) => ({ act, way: wayOf(act, bundle) });
  return {
    buttons: buttons.map(offer),
    options: [...(isSettable ? [pendingRejection] : []), ...options].map(offer),
  };
}

function wayOf({ event }: BundleAct, bundle: RequestBundleDetails): Way {
  const isHandedOn = event === AdvanceRequestInWorkflow || event === Resubmitted;
  if (isHandedOn && bundle.isApproverSelectionRequired) return 'throughApprover';
  const rule = requestBundleNoteRequiredForEvent(event, bundle);
  return rule === RequestNoteRequired.None ? 'atOnce' : 'throughNote';
}

/** Whoever gives a bundle back always says why. */
export function requestBundleNoteRequiredForEvent(
  event: RequestBundleEvent,
  bundle: RequestBundleDetails | undefined,
): RequestNoteRequired {
  const { None, Required } = RequestNoteRequired;
  switch (event) {
    case ApprovedByAdmin:
    case AdvanceRequestInWorkflow:
      return bundle?.currentRequestWorkflowStepApprovalNoteRequiredType ?? None;
    case RejectedByAdmin:
      return bundle?.currentRequestWorkflowStepRejectionNoteRequiredType ?? None;
    case ReturnedToSubmitter:
      return Required;
    default:
      return None;
  }
}
