import { tellDone, tellFailure, tellUntilRead, useScreenQuestion } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useIsOpen } from 'app/foundation/useIsOpen';
import { AlertLevel, DismissibleAlert } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo } from 'app/session/navItems';
import { useCloseScreen, useWhenInFront } from 'app/session/navigation';
import { type Act, beginAct, describeFailure, isUnwanted, withItsNames } from 'app/session/server';
import { type RefObject, useRef, useState } from 'react';
import { beginClockPress, isAwaited } from '../../punching/clockPress';
import {
  changePunchEdit,
  type EditTimePunchEvent,
  getSelectedKeys,
  type PunchEditing,
} from '../../state';
import type { ManagedTimePunch } from '../managedPunches';
import { type EditTimePunchParams, navToPunchList } from '../routes';
import { refuseFuture } from './punchRules';
import { askForDst, wasTimeMeantSaid } from './saving/askForDst';
import { discardTimePunchEdits, savePunch } from './saving/savePunch';
import { type PunchBody, toPunchBody } from './saving/toPunchBody';

const FAILED = 'Time Punch Not Submitted';

/** Sends the punch once, or takes back an edit, and tells how it ended, also when the editor was left meanwhile. */
export function usePunchActs(
  params: EditTimePunchParams,
  editing: PunchEditing,
  /** What the person has seen of it, besides what they have put right. */
  opened: RefObject<EditTimePunchEvent | undefined>,
) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const chosen = useAppSelector((state) => getSelectedKeys(state, editing));
  const mayPlan = useAppSelector(getNavItemsInfo)?.IsAllowManualFutureTimePunchesEnabled ?? false;
  const close = useClosing(params);
  const isOpen = useIsOpen();
  const ask = useScreenQuestion();
  const isBusy = useRef(false);
  /** The last try, if nobody knows what became of it: another one mustn't be made beside it. */
  const unheard = useRef<string>(undefined);
  const [running, setRunning] = useState<PunchAct>();
  const [error, setError] = useState<string>();
  const { scheduleEntry } = params;

  async function send(punch: EditTimePunchEvent): Promise<boolean> {
    const press = dispatch(beginClockPress());
    const body = toPunchBody(company.CompanyKey, punch, chosen);
    const own = nameOf(body);
    const once = unheard.current ?? own;
    // Which of two equal times is meant was said for this try.
    dispatch(changePunchEdit(editing, { dstOptions: undefined }));
    const edit =
      opened.current && !unheard.current
        ? { params, opened: opened.current, edited: punch }
        : undefined;
    const end = await dispatch(savePunch(body, scheduleEntry, once, edit));
    unheard.current = end.end === 'unknown' ? once : undefined;
    if (end.end === 'done') {
      close(true, press);
      if (end.isEarlier && once !== own) {
        tellUntilRead('Please Check', withItsNames(press, SAVED_BEFORE));
      }
      return true;
    }
    if (end.end !== 'refused' || !dispatch(isAwaited(press))) {
      tellFailure(FAILED, end);
      return false;
    }
    setError(end.reason);
    if (end.ended) dispatch(changePunchEdit(editing, { effectiveEndDateTimeLocal: end.ended }));
    if (end.changed && opened.current) {
      opened.current = { ...opened.current, ...end.changed.made };
      dispatch(changePunchEdit(editing, end.changed.untouched));
    }
    if (end.ambiguous) {
      const dstOptions = await askForDst(end.ambiguous, punch, company);
      dispatch(changePunchEdit(editing, { dstOptions }));
      if (wasTimeMeantSaid(dstOptions)) setError(undefined);
    }
    return false;
  }

  function submit(punch: EditTimePunchEvent) {
    if (isBusy.current) return;
    const refusal = mayPlan ? undefined : refuseFuture(punch, company);
    if (refusal) {
      DismissibleAlert.alert(FAILED, refusal, {
        cancelable: false,
        showCancel: false,
        okLabel: 'OK',
      });
      return;
    }
    setError(undefined);
    run('submit', () => send(punch));
  }

  function discard(request: ManagedTimePunch) {
    run('discard', async () => {
      if (!(await ask('Discard Edit', DISCARD_QUESTION, ANSWERS))) return false;
      const act = beginAct();
      const { TimePunchEventRequestKey: key } = request;
      const outcome = await dispatch(discardTimePunchEdits(scheduleEntry, key));
      if (outcome.end !== 'done') {
        tellFailure('Edit Not Discarded', outcome);
        return false;
      }
      close(false, act);
      return true;
    });
  }

  /** One at a time. `act` gives whether the editor is done with: a hasty finger taps again while it closes. */
  async function run(name: PunchAct, act: () => Promise<boolean>) {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(name);
    try {
      isBusy.current = await act();
    } catch (failure) {
      isBusy.current = false;
      // Also signing out ends a call, and then there is nobody to tell.
      if (isOpen.current && !isUnwanted(failure))
        tellUntilRead(FAILED, await describeFailure(failure));
    }
    if (!isBusy.current) setRunning(undefined);
  }
  return { running, error, submit, discard };
}

type PunchAct = 'submit' | 'discard';

const DISCARD_QUESTION =
  'You are about to remove the edit for your time punch. \n\n Are you sure you want to do this?';
const ANSWERS = { level: AlertLevel.Danger, okLabel: 'Proceed', cancelLabel: 'Go Back' };

/** The question about equal times is put anew for each try. */
const nameOf = (body: PunchBody) => JSON.stringify({ ...body, DstOptions: undefined });

const SAVED_BEFORE =
  'Your first try was saved, without what you have changed since. Please check this time punch.';

/** Whoever went elsewhere meanwhile isn't fetched back. */
function useClosing(params: EditTimePunchParams) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const closeScreen = useCloseScreen();
  return function close(isSaved: boolean, act: Act) {
    let isInFront = false;
    whenInFront(() => {
      isInFront = true;
      dispatch(navToPunchList(params, isSaved));
    });
    if (isInFront) return;
    closeScreen();
    tellDone(isSaved ? 'Time Punch Saved' : 'Edit Discarded', act);
  };
}
