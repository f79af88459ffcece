import type { SwapOptions } from '../state';

/** The one way that is offered is taken at once; among several the person chooses. */
export function nextSwapStep({
  ShowChooseStaff,
  ShowTwoWaySwap,
  ShowSendToAvailableShifts,
}: SwapOptions): 'SwapSelectType' | 'SwapSelectStaff' | 'SwapTwoWay' {
  const isOnlyWay = Boolean(ShowChooseStaff) !== Boolean(ShowTwoWaySwap);
  if (!isOnlyWay || ShowSendToAvailableShifts) return 'SwapSelectType';
  return ShowChooseStaff ? 'SwapSelectStaff' : 'SwapTwoWay';
}
