import { tellFailure, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { back } from 'app/session/place';
import { answerTo, withItsNames, within } from 'app/session/server';
import { fetchCurrentTimePunch } from '../api';
import { ADD_NOTE, findDueNote, openNotePage } from '../clock/followUp';
import { hideClockNews, showClockSuccess } from '../clockToasts';
import { replacePage } from '../pages/replacePage';
import { beginClockPress } from '../punching/clockPress';
import { clockIn } from '../punching/punches';
import { type ClockPress, type CurrentTimePunch, formatPunchTime, type NewPunch } from '../state';
import type { Circumstances, SubmitEnd } from './useOneSubmit';

const FAILED = 'Clock In Error';

/** Tells how it ended, also when the page was left meanwhile. */
export const submitClockIn =
  (punch: NewPunch, { locate, wasUnsure }: Circumstances): AppThunk<Promise<SubmitEnd>> =>
  async (dispatch, getState) => {
    const press = dispatch(beginClockPress());
    const company = getSelectedCompanyOrThrow(getState());
    hideClockNews();
    // Somebody may have used a terminal or another phone while the page was open. After a lost answer, the
    // next try begins with a look by itself, and what it finds is that punch.
    if (!wasUnsure) {
      const found = await answerTo(dispatch(fetchCurrentTimePunch(press.companyKey)), press);
      if (found.end !== 'done') {
        tellFailure(FAILED, found);
        return 'open';
      }
      if (found.answer && !found.answer.HasError) {
        dispatch(back({ key: press.routeKey }));
        const time = formatPunchTime(found.answer.StartDateTime, company);
        const since = `You have been clocked in since ${time}.`;
        tellUntilRead('Already Clocked In', withItsNames(press, since));
        return 'closed';
      }
    }

    const position = await locate?.();
    const outcome = await within(press, () => dispatch(clockIn(punch, { position })));
    if (!outcome) return 'open';
    if (outcome.end === 'done') {
      await dispatch(finish(press, outcome.answer));
      return 'closed';
    }
    tellFailure(FAILED, outcome);
    return outcome.end === 'unknown' ? 'unsure' : 'open';
  };

/** The service has the punch. It may still want to know why somebody came early or late. */
const finish =
  (press: ClockPress, punch?: CurrentTimePunch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const prompt = await dispatch(findDueNote(press, true, punch));
    if (prompt && punch) {
      const openNext = openNotePage(prompt, punch);
      dispatch(replacePage(press, 'Clock In Successful!', ADD_NOTE, openNext));
    } else {
      dispatch(back({ key: press.routeKey }));
      showClockSuccess('Clock In Successful!', press);
    }
  };
