import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { refreshSwaps, swapApi } from './api';
import { refreshAfterSwap } from './refreshAfterSwap';
import type { SwapDetails } from './state';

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
const WAITS_FOR_ME = [PendingMyApprovalAsStaff, PendingMyApprovalAsAdmin];

const isApproved: IsDone = (swap) =>
  swap !== null && ![...REJECTED, ...WAITS_FOR_ME, Invalid].includes(swap.SwapDisplayStatus);
const isRejected: IsDone = (swap) => swap !== null && REJECTED.includes(swap.SwapDisplayStatus);
const isCancelled: IsDone = (swap) => !swap?.IsCancelable;

/** Only administrators can have those told who follow the schedule. */
export function approveSwap(requestKey: string, isAdmin: boolean, shouldNotify = false): Decision {
  if (!isAdmin) return decide('swap/staffApprove', requestKey, isApproved);
  const path = shouldNotify ? 'swap/adminApproveAndNotify' : 'swap/adminApprove';
  return decide(path, requestKey, isApproved, { IsApproveAndNotify: shouldNotify });
}

export const rejectSwap = (requestKey: string, isAdmin: boolean): Decision =>
  decide(isAdmin ? 'swap/adminReject' : 'swap/staffReject', requestKey, isRejected);

/** Takes back a swap of one's own. */
export const cancelSwap = (RequestKey: string): Decision =>
  change('swap/cancel', { RequestKey }, isCancelled);

/** Answers all notes of the swap, the new one among them. */
export const addSwapNote = (RequestKey: string, Note: string): Decision<string> =>
  change('swap/addSwapNote', { RequestKey, Note });

const decide = (path: string, RequestKey: string, isDone: IsDone, more?: object) =>
  change(`${path}/${encodeURIComponent(RequestKey)}`, { RequestKey, ...more }, isDone);

/** All that shows swaps is asked for again, however it ended. */
function change<Answer>(
  path: string,
  body: { RequestKey: string; [field: string]: unknown },
  isDone?: IsDone,
): Decision<Answer> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const readSwap = () =>
      dispatch(
        swapApi.endpoints.swapDetails.initiate(
          { companyKey: CompanyKey, requestKey: body.RequestKey },
          { subscribe: false, forceRefetch: true },
        ),
      ).unwrap();

    const outcome = await outcomeOf(Api._postJson<Answer>(path, { CompanyKey, ...body }), {
      wasDone: isDone && (async () => isDone(await readSwap())),
    });
    if (outcome.end === 'done' && isDone) dispatch(forgetWaiting(CompanyKey, body.RequestKey));
    dispatch(isDone ? refreshAfterSwap() : refreshSwaps());
    return outcome;
  };
}

/** Until the list has been asked for again, nobody shall open what is decided already. */
const forgetWaiting = (companyKey: string, requestKey: string) =>
  swapApi.util.updateQueryData('swapBundlesPending', { companyKey }, (bundles) =>
    bundles.filter(({ Swaps }) => Swaps.every(({ RequestKey }) => RequestKey !== requestKey)),
  );
