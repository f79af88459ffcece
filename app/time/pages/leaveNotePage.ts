import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { back } from 'app/session/place';
import { CONFIRM_HOURS } from '../clock/followUp';
import { showClockSuccess } from '../clockToasts';
import type { AttestationMessageKey, ClockPress, TimePunchKey } from '../state';
import { replacePage } from './replacePage';

export interface NotePageParams {
  isClockIn: boolean;
  /** Otherwise late. */
  isEarly: boolean;
  punchName?: string;
  timePunchEventKey: TimePunchKey;
  timePunchAttestationMessageKey?: AttestationMessageKey | null;
  timePunchAttestationMessage?: string | null;
  /** Whoever clocked out still has to confirm the hours. */
  isTimePunchAttestationEnabled?: boolean;
  /** The punch belongs to no planned shift: nobody has to be asked whether it has ended. */
  toAttestation?: boolean;
}

declare module 'app/session/place' {
  interface RouteParams {
    NoteEntryPage: NotePageParams;
  }
}

/** With the note or without it. The punch itself was made before, and the last page says so. */
export const leaveNotePage =
  (press: ClockPress, params: NotePageParams): AppThunk =>
  (dispatch) => {
    const { isClockIn, isTimePunchAttestationEnabled, toAttestation } = params;
    if (isClockIn || !isTimePunchAttestationEnabled) {
      showClockSuccess(isClockIn ? 'Clock In Successful!' : 'Clock Out Successful!', press);
      dispatch(back({ key: press.routeKey }));
      return;
    }
    const openNext = navigate(toAttestation ? 'ClockOutAttestation' : 'ClockOutPage', {
      params: {
        punchName: params.punchName,
        attestationMessageKey: params.timePunchAttestationMessageKey,
        attestationMessage: params.timePunchAttestationMessage,
        timePunchEventKey: params.timePunchEventKey,
      },
    });
    dispatch(replacePage(press, 'Clock Out Successful!', CONFIRM_HOURS, openNext));
  };
