import { tellFailure } from 'app/answers';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import { AlertLevel, DismissibleAlert } from 'app/kit';
import {
  type Company,
  getSelectedCompanyKey,
  getSelectedCompanyOrThrow,
} from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { showClockSuccess, showClockSuccessOf } from '../clockToasts';
import { fetchTimeClockNotePromptInfo } from '../punching/clockQuestions';
import { attestToTimePunch } from '../punching/punches';
import type { CurrentTimePunch, TimeClockNotePromptInfo } from '../state';
import { askForClockNote, isSigningOut } from './askForClockNote';

/** The service has the punch. What follows may fail by itself, and never says that it hasn't. */
export const followUpClockIn =
  (punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const company = getSelectedCompanyOrThrow(getState());
    const prompt = await dispatch(findDueNote(true, punch));
    if (!prompt || !punch || isElsewhere(company, getState())) {
      dispatch(showClockSuccessOf(company, 'Successfully Clocked In'));
    } else if (
      isFeatureEnabled(getState(), FeatureKey.MobileMealBreakOverrides) &&
      isAtClock(getState())
    ) {
      dispatch(openNotePage(prompt, punch));
    } else {
      await dispatch(askForClockNote(company.CompanyKey, prompt, punch));
    }
  };

export const followUpClockOut =
  (punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const company = getSelectedCompanyOrThrow(getState());
    const prompt = await dispatch(findDueNote(false, punch));
    const needsAttestation = punch?.IsTimePunchAttestationEnabled ?? false;
    const hasPages = isFeatureEnabled(getState(), FeatureKey.MobileMealBreakOverrides);

    if (!punch || isElsewhere(company, getState()) || !(prompt || needsAttestation)) {
      dispatch(showClockSuccessOf(company, 'Clock Out Successful!'));
    } else if (hasPages) {
      // Each of these pages leads on to the next, and the last one says that all is done.
      dispatch(prompt ? openNotePage(prompt, punch) : openAttestation(punch));
    } else {
      showClockSuccess('Clock Out Successful!');
      if (prompt) await dispatch(askForClockNote(company.CompanyKey, prompt, punch));
      if (needsAttestation) await dispatch(askForAttestation(company.CompanyKey, punch));
    }
  };

/** Whoever went elsewhere meanwhile isn't fetched back. */
export const isAtClock = (state: Parameters<typeof navigationSelectors.getCurrentRouteName>[0]) =>
  ['ClockInPage', 'HomeHome'].includes(navigationSelectors.getCurrentRouteName(state) ?? '');

/** The pages and questions of another company know nothing of this punch. */
const isElsewhere = ({ CompanyKey }: Company, state: RootState) =>
  getSelectedCompanyKey(state) !== CompanyKey;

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
const END_OF_SHIFT = 'Are you ending your shift?';
const ANSWERS = { level: AlertLevel.Info, okLabel: 'Yes', cancelLabel: 'No' };

const askForAttestation =
  (companyKey: string, punch: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { TimePunchAttestationMessageKey: messageKey, TimePunchEventKey: punchKey } = punch;
    if (!messageKey || !punchKey) return;
    if (!punch.IsUnplanned && !(await dispatch(isConfirmed(END_OF_SHIFT)))) return;

    while (await dispatch(isConfirmed(punch.TimePunchAttestationMessage ?? ''))) {
      const outcome = await dispatch(attestToTimePunch(companyKey, messageKey, punchKey));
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
