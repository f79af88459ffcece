import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { isEqual } from 'es-toolkit/predicate';
import { useDispatch, useSelector } from 'react-redux';
import type { SettledAction } from './promiseMiddleware';

/** Each slice adds itself, where its reducer stands: so nobody below has to know them all. */
// biome-ignore lint/suspicious/noEmptyInterface: the slices fill it.
export interface RootState {}

export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

type PendingAction = { type: string; payload: Promise<unknown> };

export interface AppDispatch extends ThunkDispatch<RootState, undefined, UnknownAction> {
  // The action's own type: an optional `meta` would leave actions without one to the plain overload.
  <Action extends PendingAction>(
    action: Action,
  ): Promise<SettledAction<Awaited<Action['payload']>>>;
  <Result>(thunk: AppThunk<Result>): Result;
}

export const useThunkDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();

/** Screens that subscribe are drawn again only when what is in the answer has changed. */
export function keepWhileEqual<Answer>(
  select: (state: RootState) => Answer,
): (state: RootState) => Answer {
  let last: Answer;
  return function selectStable(state) {
    const next = select(state);
    if (!isEqual(last, next)) last = next;
    return last;
  };
}
