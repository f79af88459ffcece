import { tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { AlertLevel, DismissibleAlert } from 'app/kit';
import { renewed, within } from 'app/session/server';
import { attestToTimePunch } from '../punching/punches';
import type { ClockPress, CurrentTimePunch } from '../state';
import { aboutPunch, withPunch } from './aboutPunch';

const ATTESTATION = 'Punch Out with Attestation';
const END_OF_SHIFT = 'Are you ending your shift?';
const ANSWERS = { level: AlertLevel.Info, okLabel: 'Yes', cancelLabel: 'No' };

/** Nobody can agree to what the service doesn't name: the answer would attest to nothing. */
export const isAttestationDue = (punch: CurrentTimePunch): boolean =>
  Boolean(
    punch.IsTimePunchAttestationEnabled &&
      punch.TimePunchAttestationMessageKey &&
      punch.TimePunchEventKey,
  );

/** In alerts: whether the hours are right, of those who end their shift. */
export const askForAttestation =
  (press: ClockPress, punch: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { TimePunchAttestationMessageKey: messageKey, TimePunchEventKey: punchKey } = punch;
    if (!messageKey || !punchKey) return;
    const about = dispatch(aboutPunch(press, punch));
    if (!punch.IsUnplanned && !(await isConfirmed(withPunch(about, END_OF_SHIFT)))) return;

    const hours = withPunch(about, punch.TimePunchAttestationMessage ?? '');
    while (await isConfirmed(hours)) {
      const attest = attestToTimePunch(messageKey, punchKey);
      const outcome = await within(renewed(about), () => dispatch(attest));
      if (outcome.end === 'done') return;
      await tellFailure('Attestation Not Saved', outcome);
    }
  };

/** Asked again when the phone was put down: that is no answer. */
async function isConfirmed(question: string): Promise<boolean> {
  const answer = await DismissibleAlert.ask(ATTESTATION, question, ANSWERS);
  return answer === 'closed' ? isConfirmed(question) : answer === 'ok';
}
