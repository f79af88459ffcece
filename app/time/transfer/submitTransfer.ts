import { tellFailure, tellUntilRead } from 'app/answers';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import type { Position } from 'app/platform/location/location';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { back } from 'app/session/place';
import { describeFailure } from 'app/session/server';
import { hideClockSuccess, showClockSuccessOf } from '../clockToasts';
import type { SubmitEnd } from '../newPunch/useOneSubmit';
import { isTransferredTo, transfer } from '../punching/punches';
import type { NewPunch } from '../state';

const FAILED = 'Transfer Error';

/** Tells how it ended, also when the page was left meanwhile. */
export const submitTransfer =
  (
    pageKey: string,
    punch: NewPunch,
    { position, wasUnsure }: { position?: Position; wasUnsure: boolean },
  ): AppThunk<Promise<SubmitEnd>> =>
  async (dispatch, getState) => {
    const company = getSelectedCompanyOrThrow(getState());
    const { CompanyKey: companyKey } = company;
    hideClockSuccess();
    try {
      const isThere = wasUnsure && (await dispatch(isTransferredTo(punch, companyKey)));
      const outcome = isThere
        ? ({ end: 'done' } as const)
        : await dispatch(transfer(punch, position));
      if (!outcome) return 'open';
      if (outcome.end === 'done') {
        dispatch(back({ key: pageKey }));
        dispatch(showClockSuccessOf(company, 'Transfer Successful'));
        return 'closed';
      }
      tellFailure(FAILED, outcome);
      return outcome.end === 'unknown' ? 'unsure' : 'open';
    } catch (error) {
      Log.warn(error, { logTag: 'TimeClock' });
      if (getSelectedCompanyKey(getState()) === companyKey) {
        tellUntilRead(FAILED, await describeFailure(error));
      }
      return wasUnsure ? 'unsure' : 'open';
    }
  };
