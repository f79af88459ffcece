import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { wasNoteWritten } from 'app/notes';
import { askAfresh, changeRecord, getOwnAct, type Outcome } from 'app/session/server';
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

const waitingFor = (isAdmin: boolean) =>
  isAdmin ? PendingMyApprovalAsAdmin : PendingMyApprovalAsStaff;

/** Whoever swaps may be an administrator as well: then it waits for them once more. */
const isApprovedBy = (isAdmin: boolean): IsDone => {
  const waiting = waitingFor(isAdmin);
  return (swap) =>
    swap !== null && ![...REJECTED, waiting, Invalid].includes(swap.SwapDisplayStatus);
};
const isRejected: IsDone = (swap) => swap !== null && REJECTED.includes(swap.SwapDisplayStatus);
/** One that was approved meanwhile can't be taken back either. */
const isCancelled: IsDone = (swap) => swap === null || swap.SwapDisplayStatus === Invalid;

/** Only administrators can have those told who follow the schedule. */
export function approveSwap(requestKey: string, isAdmin: boolean, shouldNotify = false): Decision {
  const isApproved = isApprovedBy(isAdmin);
  if (!isAdmin) return decide('swap/staffApprove', requestKey, { isDone: isApproved });
  const path = shouldNotify ? 'swap/adminApproveAndNotify' : 'swap/adminApprove';
  // Once it's approved with or without a notice, the other way is refused.
  const ends = `swap/adminApprove ${requestKey}`;
  const more = { IsApproveAndNotify: shouldNotify };
  return decide(path, requestKey, { isDone: isApproved, ends }, more);
}

/** `seen` is the status that the person knows: nobody takes back an approval without a word. */
export const rejectSwap = (
  requestKey: string,
  isAdmin: boolean,
  seen = waitingFor(isAdmin),
): Decision =>
  decide(isAdmin ? 'swap/adminReject' : 'swap/staffReject', requestKey, {
    isDone: isRejected,
    isOvertaken: (swap) => swap !== null && swap.SwapDisplayStatus !== seen,
  });

/** Takes back a swap of one's own. */
export const cancelSwap = (RequestKey: string): Decision =>
  change('swap/cancel', { RequestKey }, { isDone: isCancelled });

/** Answers all notes of the swap, the new one among them: they are shown at once. `before` are those that it had. */
export const addSwapNote =
  (requestKey: string, Note: string, before?: string | null): Decision<string> =>
  async (dispatch) => {
    const { companyKey = '' } = getOwnAct();
    const body = { RequestKey: requestKey, Note };
    const outcome = await dispatch(
      changeRecord<string, SwapDetails | null>({
        path: 'swap/addSwapNote',
        body,
        read: readSwap(requestKey),
        isDone: (swap) => wasNoteWritten(Note, before, swap?.Note),
        once: JSON.stringify(body),
        refresh: refreshSwaps,
      }),
    );
    if (outcome.end === 'done' && outcome.answer) {
      dispatch(showNotes(companyKey, requestKey, outcome.answer));
    }
    return outcome;
  };

/** As `changeRecord` takes them. */
interface Rules {
  isDone: IsDone;
  isOvertaken?: IsDone;
  ends?: string;
}

const decide = (path: string, RequestKey: string, rules: Rules, more?: object) =>
  change(`${path}/${encodeURIComponent(RequestKey)}`, { RequestKey, ...more }, rules);

/** All that shows swaps or shifts is asked for again, however it ended. */
function change(path: string, body: { RequestKey: string }, rules: Rules): Decision {
  const { RequestKey: requestKey } = body;
  return changeRecord({
    path,
    body,
    read: readSwap(requestKey),
    ...rules,
    whenDone: (dispatch, companyKey) => dispatch(forgetWaiting(companyKey, requestKey)),
    refresh: refreshAfterSwap,
  });
}

const readSwap = (requestKey: string) => (companyKey: string) =>
  askAfresh(swapApi.endpoints.swapDetails, { companyKey, requestKey });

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
