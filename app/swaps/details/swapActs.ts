import type { RecordAct } from 'app/answers';
import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import { askForReview } from '../askForReview';
import { approveSwap, cancelSwap, rejectSwap } from '../decisions';
import type { SwapDetails } from '../state';

/** For what the list that the swap was opened from is there. */
export interface OpenedFor {
  showActionButtons?: boolean;
  showCancelButton?: boolean;
}

/** The service tells what this person may do with the swap. */
export function offerSwapActs(
  swap: SwapDetails,
  { showActionButtons = false, showCancelButton = false }: OpenedFor,
  isUpdatedDesign: boolean,
): RecordAct[] {
  const { RequestKey: key } = swap;
  const isAdmin = swap.SwapDisplayStatus === SwapDisplayStatusType.PendingMyApprovalAsAdmin;
  const approve = (title: string, shouldNotify: boolean): RecordAct => ({
    title,
    isPositive: true,
    send: approveSwap(key, isAdmin, shouldNotify),
    failure: 'Swap Not Approved',
    // An administrator may have yet to agree.
    done: isAdmin ? undefined : 'Your Approval Was Sent',
    afterwards: askForReview,
    testProperty: 'Swaps:SwapDetails:Approve',
  });

  const acts: RecordAct[] = [];
  if (showActionButtons) {
    if (swap.IsApproveButtonDisplayed) acts.push(approve('Approve Swap', false));
    if (swap.IsApproveAndNotifyButtonDisplayed) acts.push(approve('Approve Swap & Notify', true));
    if (swap.IsRejectButtonDisplayed) {
      acts.push({
        title: 'Reject Swap',
        question: [
          'Reject Swap',
          'Are you sure you wish to reject this swap?',
          { cancelable: false },
        ],
        send: rejectSwap(key, isAdmin, swap.SwapDisplayStatus),
        failure: 'Swap Not Rejected',
        afterwards: askForReview,
        testProperty: 'Swaps:SwapDetails:Reject',
      });
    }
  }
  if (showCancelButton && swap.IsCancelButtonDisplayed) {
    acts.push({
      title: isUpdatedDesign ? 'Remove' : 'Cancel',
      question: [
        'Cancel Swap',
        'You are about to cancel this swap. Are you sure you want to do this?',
        { okLabel: 'Proceed' },
      ],
      send: cancelSwap(key),
      failure: 'Swap Not Cancelled',
    });
  }
  return acts;
}
