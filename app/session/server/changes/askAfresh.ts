import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { AFRESH, emptySplitApi } from 'app/foundation/emptySplitApi';
import type { AppThunk, RootState } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';

interface Question<Args, Answer> {
  name: string;
  initiate: (
    args: Args,
    options: typeof AFRESH,
  ) => ThunkAction<{ unwrap: () => Promise<Answer> }, RootState, undefined, UnknownAction>;
}

/**
 * What the service has after a change. An answer that was on its way already may tell how it was before, so
 * it's waited for. Fails once another company is open: the service would look there.
 */
export const askAfresh =
  <Args extends { companyKey: string }, Answer>(
    { name, initiate }: Question<Args, Answer>,
    args: Args,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    function refuseOtherCompany() {
      if (getSelectedCompanyKey(getState()) !== args.companyKey) {
        throw new Error('Another company is open');
      }
    }
    await dispatch(emptySplitApi.util.getRunningQueryThunk(name as never, args as never));
    refuseOtherCompany();
    const answer = await dispatch(initiate(args, AFRESH)).unwrap();
    refuseOtherCompany();
    return answer;
  };
