import type { AppThunk } from 'app/foundation/state';
import { type Company, getSelectedCompanyKey } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { showClockSuccessOf } from '../clockToasts';
import type { AttestationMessageKey, TimePunchKey } from '../state';

export interface NotePageParams {
  isClockIn: boolean;
  /** Otherwise late. */
  isEarly: boolean;
  timePunchEventKey: TimePunchKey;
  timePunchAttestationMessageKey?: AttestationMessageKey;
  timePunchAttestationMessage?: string;
  /** Whoever clocked out still has to confirm the hours. */
  isTimePunchAttestationEnabled?: boolean;
  /** The punch belongs to no planned shift: nobody has to be asked whether it has ended. */
  toAttestation?: boolean;
}

/** With the note or without it. The punch itself was made before, and the last page says so. */
export const leaveNotePage =
  (company: Company, params: NotePageParams): AppThunk =>
  (dispatch, getState) => {
    const { isClockIn, isTimePunchAttestationEnabled, toAttestation } = params;
    // The pages of another company know nothing of this punch.
    const isElsewhere = getSelectedCompanyKey(getState()) !== company.CompanyKey;
    if (isClockIn || !isTimePunchAttestationEnabled || isElsewhere) {
      const news = isClockIn ? 'Clock In Successful!' : 'Clock Out Successful!';
      dispatch(showClockSuccessOf(company, news));
      return;
    }
    dispatch(
      navigate(toAttestation ? 'ClockOutAttestation' : 'ClockOutPage', {
        params: {
          attestationMessageKey: params.timePunchAttestationMessageKey,
          attestationMessage: params.timePunchAttestationMessage,
          timePunchEventKey: params.timePunchEventKey,
        },
      }),
    );
  };
