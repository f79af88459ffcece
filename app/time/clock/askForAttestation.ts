import { tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { AlertLevel, DismissibleAlert } from 'app/kit';
import { renewed, within } from 'app/session/server';
import { attestToTimePunch } from '../punching/punches';
import type { ClockPress, CurrentTimePunch } from '../state';
import { isSigningOut } from './askForClockNote';

const ATTESTATION = 'Punch Out with Attestation';
const END_OF_SHIFT = 'Are you ending your shift?';
const ANSWERS = { level: AlertLevel.Info, okLabel: 'Yes', cancelLabel: 'No' };

/** In alerts: whether the hours are right, of those who end their shift. */
export const askForAttestation =
  (press: ClockPress, punch: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { TimePunchAttestationMessageKey: messageKey, TimePunchEventKey: punchKey } = punch;
    if (!messageKey || !punchKey) return;
    if (!punch.IsUnplanned && !(await dispatch(isConfirmed(END_OF_SHIFT)))) return;

    while (await dispatch(isConfirmed(punch.TimePunchAttestationMessage ?? ''))) {
      const attest = attestToTimePunch(messageKey, punchKey);
      const outcome = await within(renewed(press), () => dispatch(attest));
      if (outcome.end === 'done') return;
      await tellFailure('Attestation Not Saved', outcome);
    }
  };

/** Asked again when the phone was put down: that is no answer. */
const isConfirmed =
  (question: string): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const ask = () => DismissibleAlert.ask(ATTESTATION, question, ANSWERS);
    let answer = await ask();
    while (answer === 'closed' && !isSigningOut(getState())) answer = await ask();
    return answer === 'ok';
  };
