import type { SwapBundle, SwapSubmitResponse } from '../state';

/** What speaks against each assignment of a swap, by their keys. */
export type SwapErrors = NonNullable<SwapSubmitResponse['Data']>[string];

/**
 * In the order of the swap's assignments. A posted shift may not tell the key by which the service judges it: what is
 * said of none of them is said of the first.
 */
export function errorsOf({ Swaps }: SwapBundle, errors: SwapErrors = {}) {
  const keys = Swaps.map(({ ScheduleEntryKey }) => ScheduleEntryKey);
  const ofNone = Object.keys(errors).filter((key) => !keys.includes(key));
  return keys.map((key, index) =>
    [key, ...(index === 0 ? ofNone : [])].flatMap((one) => errors[one] ?? []),
  );
}

/** A swap is blocked by what speaks against its first assignment. */
export const isBlocked = (swapBundle: SwapBundle, errors?: SwapErrors) =>
  Boolean(errorsOf(swapBundle, errors)[0]?.length);
