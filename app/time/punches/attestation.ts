import type { AppThunk } from 'app/foundation/state';
import { Api, answerTo, getOwnAct, type Outcome, outcomeOfRepeatable } from 'app/session/server';
import { refreshTimeClockData } from '../api';
import type { AttestationMessageKey } from '../state';

/** What somebody agrees to who confirms the hours. */
export interface TimePunchAttestationInfo {
  TimePunchAttestationMessageKey: AttestationMessageKey;
  TimePunchAttestationMessage: string;
}

export const getTimePunchAttestationMessage =
  (ScheduleEntryKey: string): AppThunk<Promise<Outcome<TimePunchAttestationInfo | null>>> =>
  async () => {
    const { companyKey: CompanyKey } = getOwnAct();
    const question = Api._getJson<TimePunchAttestationInfo>(
      'managetimepunches/getAttestationMessage',
      { CompanyKey, ScheduleEntryKey },
      { expects: ['TimePunchAttestationMessageKey'] },
    );
    const outcome = await answerTo(question);
    const isMissing = outcome.end === 'done' && !outcome.answer;
    return isMissing ? { end: 'refused', reason: NO_MESSAGE } : outcome;
  };

const NO_MESSAGE = 'There is nothing to attest to. Please contact your administrator.';

/** All punches that somebody has on the assignment. Without a message nobody has agreed to any. */
export const attestAllScheduleEntryTimePunches =
  (
    ScheduleEntryKey: string,
    StaffMemberKey: string,
    TimePunchAttestationMessageKey?: AttestationMessageKey,
  ): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { companyKey: CompanyKey } = getOwnAct();
    const body = { CompanyKey, ScheduleEntryKey, StaffMemberKey, TimePunchAttestationMessageKey };
    const outcome = await outcomeOfRepeatable(() =>
      Api._postJson('managetimepunches/attestAllScheduleEntryTimePunches', body),
    );
    dispatch(refreshTimeClockData());
    return outcome;
  };
