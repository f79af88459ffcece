import { SwapMarketItemStatusType, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { askAfresh, changeRecord, type Outcome } from 'app/session/server';
import { clearSwapCartItems } from '../cart/cartActions';
import { refreshAfterSwap } from '../refreshAfterSwap';
import { type CreateSwapEntry, cartKeyOf, type SwapSubmitResponse } from '../state';
import { marketApi } from './marketApi';
import type { SwapMarketItemDetail } from './types';

type Change<Answer = unknown> = AppThunk<Promise<Outcome<Answer | null>>>;

/** A posted shift, as the service shows it after the change. */
type IsDone = (item: SwapMarketItemDetail | null) => boolean;

/**
 * Asks for a shift, or offers `twoWayScheduleEntry` for it. An answer that isn't valid refuses, and says why.
 * Anything but a new `bundleKey` is the same application once more.
 */
export function submitSwapMarketStaffApplyForShift({
  scheduleEntry: item,
  twoWayScheduleEntry,
  notes = '',
  bundleKey,
}: CreateSwapEntry): Change<SwapSubmitResponse> {
  const { SwapMarketItemKey = '' } = item;
  const body = {
    StaffKey: item.StaffMember?.StaffMemberKey,
    SwapMarketItemKey,
    Note: notes,
    BundleKey: bundleKey,
    ScheduleEntryKey: twoWayScheduleEntry?.ScheduleKey,
    SwapType: twoWayScheduleEntry ? SwapMarketSwapType.TwoWay : SwapMarketSwapType.OneWay,
    EscalateValidationWarnings: item.IsApplyForShiftRequireAdminApproval ?? false,
  };
  const once = `apply ${SwapMarketItemKey} ${twoWayScheduleEntry?.ScheduleKey}`;
  return change('swap/swapMarket/staffApplyForShift', body, SwapMarketItemKey, hasApplied, {
    once,
  });
}

const hasApplied: IsDone = (item) =>
  item?.CurrentUserHasPendingApplication === true ||
  (item?.SwapMarketItemStatus === SwapMarketItemStatusType.Completed &&
    typeof item.CurrentUserRequestItemStatus === 'number');

/** Takes back an application for a shift, or what was offered for it. */
export const undoSwapMarketItemRequest = (
  SwapMarketItemRequestKey: string,
  swapMarketItemKey = '',
): Change =>
  change('swapMarket/undo', { SwapMarketItemRequestKey }, swapMarketItemKey, isWithdrawn, {
    // Whoever asks for it again makes another application, with a key of its own.
    whenDone: (dispatch) => dispatch(clearSwapCartItems(cartKeyOf(swapMarketItemKey))),
  });

/** One that was approved or denied meanwhile is known as such. */
const isWithdrawn: IsDone = (item) =>
  item !== null &&
  !item.CurrentUserHasPendingApplication &&
  typeof item.CurrentUserRequestItemStatus !== 'number';

/** The shift is no longer on offer. */
export const removeSwapMarketItem = (
  SwapMarketItemKey: string,
  RemoveAllSplitHalves: boolean,
): Change =>
  change(
    'swapMarket/remove',
    { SwapMarketItemKey, RemoveAllSplitHalves },
    SwapMarketItemKey,
    (item) => item?.IsSwapMarketItemRemoved === true,
  );

interface Chosen {
  swapMarketItemKey: string;
  swapMarketItemRequestKey: string;
  /** Who gets the shift. */
  staffMemberKey: string | undefined;
}

/** Chooses one of those who want a shift. */
export const approveSwapMarketItemRequest = (chosen: Chosen, Note?: string): Change =>
  approve('swapMarket/approve', chosen, { Note });

/** Chooses one of the assignments that are offered in return. */
export const submitSwapOfferCartItems = (chosen: Chosen): Change =>
  approve('swapMarket/approveTwoWay', chosen);

function approve(path: string, chosen: Chosen, more?: { Note?: string }): Change {
  const body = { SwapMarketItemRequestKey: chosen.swapMarketItemRequestKey, ...more };
  const isChosen: IsDone = (item) =>
    [item?.PendingStaffMember, item?.StaffMember].some(
      (staff) => staff && staff.StaffMemberKey === chosen.staffMemberKey,
    );
  const ends = `${path} ${chosen.swapMarketItemRequestKey}`;
  return change(path, body, chosen.swapMarketItemKey, isChosen, { ends });
}

/**
 * When its answer is lost, the posted shift may tell that it was made all the same; that it doesn't proves
 * nothing. All that shows shifts is asked for again, however it ended.
 */
function change<Answer>(
  path: string,
  body: object,
  swapMarketItemKey: string,
  isDone: IsDone,
  more: Pick<Parameters<typeof changeRecord>[0], 'once' | 'ends' | 'whenDone'> = {},
): Change<Answer> {
  return changeRecord({
    path,
    body,
    read: (companyKey) =>
      askAfresh(marketApi.endpoints.swapMarketItem, { companyKey, swapMarketItemKey }),
    isDone: swapMarketItemKey
      ? (item) => isDone(item) || (more.once ? false : undefined)
      : undefined,
    refresh: refreshAfterSwap,
    ...more,
  });
}
