import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { askAfresh, changeRecord, type Outcome } from 'app/session/server';
import { refreshSwaps, swapApi } from './api';
import { refreshAfterSwap } from './refreshAfterSwap';
import type { SwapBundle, SwapDetails, SwapItem } from './state';

type Decision<Answer = unknown> = AppThunk<Promise<Outcome<Answer | null>>>;

/** How the swap looks once the change is made; null for one that is gone. */
type IsDone = (swap: SwapDetails | null) => boolean;

const {
  AdminRejected,
  StaffRejected,
  PendingMyApprovalAsStaff,
  PendingMyApprovalAsAdmin,
  Invalid,
} = SwapDisplayStatusType;

const REJECTED = [AdminRejected, StaffRejected];

/** Whoever swaps may be an administrator as well: then it waits for them once more. */
const isApprovedBy = (isAdmin: boolean): IsDone => {
  const waiting = isAdmin ? PendingMyApprovalAsAdmin : PendingMyApprovalAsStaff;
  return (swap) =>
    swap !== null && ![...REJECTED, waiting, Invalid].includes(swap.SwapDisplayStatus);
};
const isRejected: IsDone = (swap) => swap !== null && REJECTED.includes(swap.SwapDisplayStatus);
/** One that was approved meanwhile can't be taken back either. */
const isCancelled: IsDone = (swap) => swap === null || swap.SwapDisplayStatus === Invalid;

/** Only administrators can have those told who follow the schedule. */
export function approveSwap(requestKey: string, isAdmin: boolean, shouldNotify = false): Decision {
  const isApproved = isApprovedBy(isAdmin);
  if (!isAdmin) return decide('swap/staffApprove', requestKey, isApproved);
  const path = shouldNotify ? 'swap/adminApproveAndNotify' : 'swap/adminApprove';
  return decide(path, requestKey, isApproved, { IsApproveAndNotify: shouldNotify });
}

export const rejectSwap = (requestKey: string, isAdmin: boolean): Decision =>
  decide(isAdmin ? 'swap/adminReject' : 'swap/staffReject', requestKey, isRejected);

/** Takes back a swap of one's own. */
export const cancelSwap = (RequestKey: string): Decision =>
  change('swap/cancel', { RequestKey }, isCancelled);

/** Answers all notes of the swap, the new one among them: they are shown at once. */
export const addSwapNote =
  (requestKey: string, Note: string): Decision<string> =>
  async (dispatch, getState) => {
    const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
    const outcome = await dispatch(
      change<string>('swap/addSwapNote', { RequestKey: requestKey, Note }),
    );
    if (outcome.end === 'done' && outcome.answer) {
      dispatch(showNotes(companyKey, requestKey, outcome.answer));
    }
    return outcome;
  };

const decide = (path: string, RequestKey: string, isDone: IsDone, more?: object) =>
  change(`${path}/${encodeURIComponent(RequestKey)}`, { RequestKey, ...more }, isDone);

/** All that shows swaps is asked for again, however it ended. */
function change<Answer>(
  path: string,
  body: { RequestKey: string; [field: string]: unknown },
  isDone?: IsDone,
): Decision<Answer> {
  const { RequestKey: requestKey } = body;
  return changeRecord({
    path,
    body,
    read: (companyKey) => askAfresh(swapApi.endpoints.swapDetails, { companyKey, requestKey }),
    isDone,
    whenDone: isDone && ((dispatch, companyKey) => dispatch(forgetWaiting(companyKey, requestKey))),
    refresh: isDone ? refreshAfterSwap : refreshSwaps,
  });
}

const WAITING = ['swapBundlesPending', 'swapPendingOthersBundles'] as const;

/** Until the lists have been asked for again, nobody shall open what is decided already. */
const forgetWaiting = (companyKey: string, requestKey: string) =>
  changeLists(WAITING, companyKey, (bundles) =>
    bundles.filter(({ Swaps }) => Swaps.every(({ RequestKey }) => RequestKey !== requestKey)),
  );

function showNotes(companyKey: string, requestKey: string, Note: string): AppThunk {
  const withNotes = <Swap extends SwapItem>(swap: Swap): Swap =>
    swap.RequestKey === requestKey ? { ...swap, Note } : swap;
  return (dispatch) => {
    dispatch(
      swapApi.util.updateQueryData('swapDetails', { companyKey, requestKey }, (swap) =>
        swap ? withNotes(swap) : swap,
      ),
    );
    dispatch(
      changeLists([...WAITING, 'swapHistoryBundles'], companyKey, (bundles) =>
        bundles.map((bundle) => ({ ...bundle, Swaps: bundle.Swaps.map(withNotes) })),
      ),
    );
  };
}

function changeLists(
  lists: readonly ((typeof WAITING)[number] | 'swapHistoryBundles')[],
  companyKey: string,
  change: (bundles: SwapBundle[]) => SwapBundle[],
): AppThunk {
  return (dispatch) => {
    for (const list of lists) {
      dispatch(swapApi.util.updateQueryData(list, { companyKey }, change));
    }
  };
}
