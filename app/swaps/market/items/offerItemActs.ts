import { SwapMarketSwapType, SwapMarketType } from 'app/foundation/sharedTypes';
import type { SwapMarketItemDetail, SwapMarketRights } from '../types';

export type ItemAct =
  'approve' | 'selectStaff' | 'reviewOffers' | 'offerInReturn' | 'apply' | 'undo' | 'remove';

type JudgedItem = SwapMarketRights &
  Pick<SwapMarketItemDetail, 'SwapMarketSwapType' | 'SwapMarketType'>;

interface Setting {
  /** What the company calls its market. */
  market: string;
  /** The screen shows the one who was chosen from those who want the shift. */
  isStaffSelected: boolean;
}

/** What a person can do with a posted shift, in the order of the buttons. The service says who may. */
export function offerItemActs(
  item: JudgedItem,
  { market, isStaffSelected }: Setting,
): { act: ItemAct; title: string }[] {
  if (isStaffSelected) return [{ act: 'approve', title: 'Submit Swap Offer' }];
  const isTwoWay = item.SwapMarketSwapType === SwapMarketSwapType.TwoWay;
  const isFirstCome = item.SwapMarketType === SwapMarketType.FirstComeFirstServe;
  const mayApply = item.CurrentUserIsAllowedToApplyForShift;

  const acts: [ItemAct, string, boolean | undefined][] = [
    ['selectStaff', 'Select Staff', item.ShouldDisplaySelectStaff],
    [
      'reviewOffers',
      'Review Swap Offers',
      item.CurrentUserIsStaffMember && item.HasSwapOffers && isTwoWay,
    ],
    ['offerInReturn', 'Select Swap (2-Way)', mayApply && isTwoWay],
    ['apply', isFirstCome ? 'Pick Up Shift' : 'Apply for Shift', mayApply && !isTwoWay],
    [
      'undo',
      isTwoWay ? 'Undo Swap Offer' : 'Undo Application',
      item.CurrentUserHasPendingApplication,
    ],
    ['remove', `Remove from ${market}`, item.CurrentUserCanRemoveFromMarket],
  ];
  return acts.filter(([, , isShown]) => isShown).map(([act, title]) => ({ act, title }));
}
