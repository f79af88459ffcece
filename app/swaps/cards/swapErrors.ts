import type { SwapBundle, SwapSubmitResponse } from '../state';

/** What speaks against each assignment of a swap, by their keys. */
export type SwapErrors = NonNullable<SwapSubmitResponse['Data']>[string];

/** A swap is blocked by what speaks against its first assignment. */
export const isBlocked = ({ Swaps: [swap] }: SwapBundle, errors: SwapErrors = {}) =>
  swap !== undefined && errors[swap.ScheduleEntryKey] !== undefined;
