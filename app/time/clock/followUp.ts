import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { ErrorKind, getErrorKind, getHttpStatus, isUnwanted, within } from 'app/session/server';
import { showClockSuccess } from '../clockToasts';
import { askWhoIsThere } from '../punching/askWhoIsThere';
import { fetchTimeClockNotePromptInfo } from '../punching/clockQuestions';
import { namePunch } from '../punching/namePunch';
import type { ClockPress, CurrentTimePunch, TimeClockNotePromptInfo } from '../state';
import { askForAttestation, isAttestationDue } from './askForAttestation';
import { askForClockNote } from './askForClockNote';

/** The service has the punch. What follows may fail by itself, and never says that it hasn't. */
export const followUpClockIn =
  (press: ClockPress, punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const prompt = await dispatch(findDueNote(press, true, punch));
    if (!prompt || !punch) {
      showClockSuccess('Successfully Clocked In', press);
      return;
    }
    const hasPages = isFeatureEnabled(getState(), FeatureKey.MobileMealBreakOverrides);
    const ask = hasPages ? openNotePage(prompt, punch) : askForClockNote(press, prompt, punch);
    await dispatch(askWhoIsThere(press, 'Successfully Clocked In', ADD_NOTE, ask));
  };

export const followUpClockOut =
  (press: ClockPress, punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const prompt = await dispatch(findDueNote(press, false, punch));
    if (!punch || !(prompt || isAttestationDue(punch))) {
      showClockSuccess('Clock Out Successful!', press);
      return;
    }
    // Each of the pages leads on to the next, and the last one says that all is done.
    const openPages = prompt ? openNotePage(prompt, punch) : openAttestation(punch);
    const hasPages = isFeatureEnabled(getState(), FeatureKey.MobileMealBreakOverrides);
    const ask = hasPages ? openPages : askInAlerts(press, punch, prompt);
    const button = prompt ? ADD_NOTE : CONFIRM_HOURS;
    await dispatch(askWhoIsThere(press, 'Clock Out Successful!', button, ask));
  };

/** What a message offers to those who are elsewhere by then. */
export const ADD_NOTE = 'Add Note';
export const CONFIRM_HOURS = 'Confirm Hours';

/** Before each try. Nobody is told that they are clocked in before it's known whether a note is due. */
const PAUSES_MS = [0, 1000, 2000];

/** No answer came, or the service was down. */
const mayPass = (error: unknown) =>
  getErrorKind(error) === ErrorKind.Unreachable || (getHttpStatus(error) ?? 0) >= 500;

/** Why somebody came or left early or late, where the company wants to know. */
export const findDueNote =
  (
    press: ClockPress,
    isClockIn: boolean,
    punch?: CurrentTimePunch,
  ): AppThunk<Promise<TimeClockNotePromptInfo | undefined>> =>
  async (dispatch) => {
    const question = fetchTimeClockNotePromptInfo(isClockIn, punch?.TimePunchEventKey);
    for (const pause of PAUSES_MS) {
      if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
      try {
        const info = await within(press, () => dispatch(question));
        return info.isEarly || info.isLate ? info : undefined;
      } catch (error) {
        if (isUnwanted(error)) throw error;
        Log.warn(error, { logTag: 'TimeClock' });
        if (!mayPass(error)) break;
      }
    }
    return undefined;
  };

export const openNotePage =
  (
    { isClockIn, isEarly, timePunchEventKey }: TimeClockNotePromptInfo,
    punch: CurrentTimePunch,
  ): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const params = {
      isEarly,
      isClockIn,
      punchName: namePunch(punch, getSelectedCompanyOrThrow(getState())),
      timePunchEventKey: timePunchEventKey ?? punch.TimePunchEventKey,
      timePunchAttestationMessageKey: punch.TimePunchAttestationMessageKey,
      timePunchAttestationMessage: punch.TimePunchAttestationMessage,
      isTimePunchAttestationEnabled: isAttestationDue(punch),
      toAttestation: !punch.ScheduleEntry,
    };
    return dispatch(navigate('NoteEntryPage', { params }));
  };

/** Whoever had a planned shift is first asked whether it has ended. */
const openAttestation =
  (punch: CurrentTimePunch): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const params = {
      punchName: namePunch(punch, getSelectedCompanyOrThrow(getState())),
      attestationMessageKey: punch.TimePunchAttestationMessageKey,
      attestationMessage: punch.TimePunchAttestationMessage,
      timePunchEventKey: punch.TimePunchEventKey,
    };
    const page = punch.ScheduleEntry ? 'ClockOutPage' : 'ClockOutAttestation';
    return dispatch(navigate(page, { params }));
  };

const askInAlerts =
  (
    press: ClockPress,
    punch: CurrentTimePunch,
    prompt?: TimeClockNotePromptInfo,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    showClockSuccess('Clock Out Successful!', press);
    if (prompt) await dispatch(askForClockNote(press, prompt, punch));
    if (isAttestationDue(punch)) await dispatch(askForAttestation(press, punch));
  };
