import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import type { PromiseAction, SettledAction } from './promiseMiddleware';
import type { rootReducer } from './rootReducer';

export type RootState = ReturnType<typeof rootReducer>;

export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export interface AppDispatch extends ThunkDispatch<RootState, undefined, UnknownAction> {
  <Value, Meta>(action: PromiseAction<Value, Meta>): Promise<SettledAction<Value, Meta>>;
  <Result>(thunk: AppThunk<Result>): Result;
}

export const useThunkDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
