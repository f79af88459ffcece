import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { showClockSuccess } from '../clockToasts';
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
  (params: NotePageParams): AppThunk =>
  (dispatch) => {
    // In place of the page: there is nothing to come back to.
    dispatch(navigate('HomeHome'));
    if (params.isClockIn || !params.isTimePunchAttestationEnabled) {
      showClockSuccess(params.isClockIn ? 'Clock In Successful!' : 'Clock Out Successful!');
      return;
    }
    dispatch(
      navigate(params.toAttestation ? 'ClockOutAttestation' : 'ClockOutPage', {
        params: {
          attestationMessageKey: params.timePunchAttestationMessageKey,
          attestationMessage: params.timePunchAttestationMessage,
          timePunchEventKey: params.timePunchEventKey,
        },
      }),
    );
  };
