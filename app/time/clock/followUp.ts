import { tellFailure } from 'app/answers';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { showClockSuccess } from '../clockToasts';
import { fetchTimeClockNotePromptInfo } from '../punching/clockQuestions';
import { attestToTimePunch } from '../punching/punches';
import type { CurrentTimePunch, TimeClockNotePromptInfo } from '../state';
import { askForClockNote } from './askForClockNote';

/** The service has the punch. What follows may fail by itself, and never says that it hasn't. */
export const followUpClockIn =
  (punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const prompt = await dispatch(findDueNote(true, punch));
    if (!prompt || !punch) {
      showClockSuccess('Successfully Clocked In');
    } else if (isFeatureEnabled(getState(), FeatureKey.MobileMealBreakOverrides)) {
      dispatch(openNotePage(prompt, punch));
    } else {
      await dispatch(askForClockNote(prompt, punch));
    }
  };

export const followUpClockOut =
  (punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const prompt = await dispatch(findDueNote(false, punch));
    const needsAttestation = punch?.IsTimePunchAttestationEnabled ?? false;

    if (isFeatureEnabled(getState(), FeatureKey.MobileMealBreakOverrides)) {
      // Each of these pages leads on to the next, and the last one says that all is done.
      if (prompt && punch) dispatch(openNotePage(prompt, punch));
      else if (needsAttestation && punch) dispatch(openAttestation(punch));
      else showClockSuccess('Clock Out Successful!');
      return;
    }
    showClockSuccess('Clock Out Successful!');
    if (prompt && punch) await dispatch(askForClockNote(prompt, punch));
    if (needsAttestation && punch) await dispatch(askForAttestation(punch));
  };

/** Why somebody came or left early or late, where the company wants to know. */
export const findDueNote =
  (
    isClockIn: boolean,
    punch?: CurrentTimePunch,
  ): AppThunk<Promise<TimeClockNotePromptInfo | undefined>> =>
  async (dispatch) => {
    try {
      const info = await dispatch(
        fetchTimeClockNotePromptInfo(isClockIn, punch?.TimePunchEventKey),
      );
      return info.isEarly || info.isLate ? info : undefined;
    } catch (error) {
      Log.warn(error, { logTag: 'TimeClock' });
      return undefined;
    }
  };

export const openNotePage = (
  { isClockIn, isEarly, timePunchEventKey }: TimeClockNotePromptInfo,
  punch: CurrentTimePunch,
) =>
  navigate('NoteEntryPage', {
    params: {
      isEarly,
      isClockIn,
      timePunchEventKey: timePunchEventKey ?? punch.TimePunchEventKey,
      timePunchAttestationMessageKey: punch.TimePunchAttestationMessageKey,
      timePunchAttestationMessage: punch.TimePunchAttestationMessage,
      isTimePunchAttestationEnabled: punch.IsTimePunchAttestationEnabled,
      toAttestation: !punch.ScheduleEntry,
    },
  });

/** Whoever had a planned shift is first asked whether it has ended. */
const openAttestation = (punch: CurrentTimePunch) =>
  navigate(punch.ScheduleEntry ? 'ClockOutPage' : 'ClockOutAttestation', {
    params: {
      attestationMessageKey: punch.TimePunchAttestationMessageKey,
      attestationMessage: punch.TimePunchAttestationMessage,
      timePunchEventKey: punch.TimePunchEventKey,
    },
  });

const ATTESTATION = 'Punch Out with Attestation';

const askForAttestation =
  (punch: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { TimePunchAttestationMessageKey: messageKey, TimePunchEventKey: punchKey } = punch;
    if (!messageKey || !punchKey) return;
    if (!punch.IsUnplanned && !(await isConfirmed('Are you ending your shift?'))) return;

    while (await isConfirmed(punch.TimePunchAttestationMessage ?? '')) {
      const outcome = await dispatch(attestToTimePunch(messageKey, punchKey));
      if (outcome.end === 'done') return;
      tellFailure('Attestation Not Saved', outcome);
    }
  };

/** Asked again when the phone was put down: that is no answer. */
async function isConfirmed(question: string): Promise<boolean> {
  const look = { okLabel: 'Yes', cancelLabel: 'No' };
  let answer = await DismissibleAlert.ask(ATTESTATION, question, look);
  while (answer === 'closed') answer = await DismissibleAlert.ask(ATTESTATION, question, look);
  return answer === 'ok';
}
