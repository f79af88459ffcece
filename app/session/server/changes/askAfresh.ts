import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { AFRESH, emptySplitApi } from 'app/foundation/emptySplitApi';
import type { AppThunk, RootState } from 'app/foundation/state';
import { beginAct, within } from './act';

interface Question<Args, Answer> {
  name: string;
  initiate: (
    args: Args,
    options: typeof AFRESH,
  ) => ThunkAction<{ unwrap: () => Promise<Answer> }, RootState, undefined, UnknownAction>;
}

/**
 * What the service has after a change, whatever company is open by now. An answer that was on its way already
 * may tell how it was before, so it's waited for.
 */
export const askAfresh =
  <Args extends { companyKey: string }, Answer>(
    { name, initiate }: Question<Args, Answer>,
    args: Args,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    await dispatch(emptySplitApi.util.getRunningQueryThunk(name as never, args as never));
    const ask = () => dispatch(initiate(args, AFRESH)).unwrap();
    return within({ ...beginAct(), companyKey: args.companyKey }, ask);
  };
