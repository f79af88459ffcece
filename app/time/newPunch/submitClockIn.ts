import { tellFailure, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import type { Position } from 'app/platform/location/location';
import {
  type Company,
  getSelectedCompanyKey,
  getSelectedCompanyOrThrow,
} from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { describeFailure } from 'app/session/server';
import { fetchCurrentTimePunch } from '../api';
import { askForClockNote } from '../clock/askForClockNote';
import { findDueNote, isAtClock, openNotePage } from '../clock/followUp';
import { hideClockSuccess, showClockSuccess } from '../clockToasts';
import { clockIn, describePunchErrors } from '../punching/punches';
import { type CurrentTimePunch, formatPunchTime, type NewPunch } from '../state';
import type { SubmitEnd } from './useOneSubmit';

const FAILED = 'Clock In Error';

/** Tells how it ended, also when the page was left meanwhile. */
export const submitClockIn =
  (
    punch: NewPunch,
    { position, wasUnsure }: { position?: Position; wasUnsure: boolean },
  ): AppThunk<Promise<SubmitEnd>> =>
  async (dispatch, getState) => {
    const company = getSelectedCompanyOrThrow(getState());
    hideClockSuccess();
    // Somebody may have used a terminal or another phone while the page was open, or an answer was lost.
    const openPunch = await dispatch(lookForPunch(company));
    if (openPunch === undefined) return wasUnsure ? 'unsure' : 'open';
    if (openPunch && !openPunch.HasError) {
      await dispatch(wasUnsure ? finish(company, openPunch) : tellAlreadyIn(openPunch));
      return 'closed';
    }
    // That is what became of the last try. An older one doesn't keep anybody from a better one.
    if (openPunch && wasUnsure) {
      tellUntilRead(FAILED, describePunchErrors(openPunch));
      return 'open';
    }

    const outcome = await dispatch(clockIn(punch, { position }));
    if (!outcome) return 'open';
    if (outcome.end === 'done') {
      await dispatch(finish(company, outcome.answer));
      return 'closed';
    }
    tellFailure(FAILED, outcome);
    return outcome.end === 'unknown' ? 'unsure' : 'open';
  };

/** Undefined: nobody knows, so nothing may be sent, and the person has been told. */
const lookForPunch =
  ({ CompanyKey, Name }: Company): AppThunk<Promise<CurrentTimePunch | null | undefined>> =>
  async (dispatch, getState) => {
    const isOpen = () => getSelectedCompanyKey(getState()) === CompanyKey;
    let reason: string | undefined;
    try {
      const punch = await dispatch(fetchCurrentTimePunch(CompanyKey));
      if (isOpen()) return punch;
    } catch (error) {
      reason = await describeFailure(error);
    }
    // What was chosen here must not become a punch at the company that is open now.
    if (!isOpen()) reason = `You opened another company before you were clocked in at ${Name}.`;
    if (reason && getSelectedCompanyKey(getState())) tellUntilRead(FAILED, reason);
    return undefined;
  };

const tellAlreadyIn =
  (punch: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const time = formatPunchTime(punch.StartDateTime, getSelectedCompanyOrThrow(getState()));
    if (isAtClock(getState())) dispatch(navigate('HomeHome'));
    tellUntilRead('Already Clocked In', `You have been clocked in since ${time}.`);
  };

/** The service has the punch. It may still want to know why somebody came early or late. */
const finish =
  ({ CompanyKey, Name }: Company, punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isElsewhere = () => getSelectedCompanyKey(getState()) !== CompanyKey;
    const prompt = isElsewhere() ? undefined : await dispatch(findDueNote(true, punch));
    if (!prompt || !punch || isElsewhere()) {
      if (isAtClock(getState())) dispatch(navigate('HomeHome'));
      showClockSuccess('Clock In Successful!', isElsewhere() ? Name : undefined);
    } else if (isAtClock(getState())) {
      // In place of the page: there is nothing to come back to.
      dispatch(navigate('HomeHome'));
      dispatch(openNotePage(prompt, punch));
    } else {
      await dispatch(askForClockNote(CompanyKey, prompt, punch));
    }
  };
