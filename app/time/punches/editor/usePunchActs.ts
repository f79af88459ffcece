import { tellFailure, tellUntilRead, useScreenQuestion } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useIsOpen } from 'app/foundation/useIsOpen';
import { AlertLevel, ColorScheme, DismissibleAlert, DozaraToast } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo } from 'app/session/navItems';
import { useCloseScreen, useWhenInFront } from 'app/session/navigation';
import { describeFailure } from 'app/session/server';
import { isEqual } from 'es-toolkit/predicate';
import { useRef, useState } from 'react';
import {
  changePunchEdit,
  type EditTimePunchEvent,
  getSelectedKeys,
  type PunchEditing,
} from '../../state';
import type { ManagedTimePunch } from '../managedPunches';
import { type EditTimePunchParams, navToPunchList } from '../routes';
import { refuseFuture } from './punchRules';
import { askForDst } from './saving/askForDst';
import { discardTimePunchEdits, findSaved, savePunch, type UnsureSave } from './saving/savePunch';
import { type PunchBody, toPunchBody } from './saving/toPunchBody';

const FAILED = 'Time Punch Not Submitted';

/** Sends the punch once, or takes back an edit, and tells how it ended, also when the editor was left meanwhile. */
export function usePunchActs(params: EditTimePunchParams, editing: PunchEditing) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const chosen = useAppSelector((state) => getSelectedKeys(state, editing));
  const mayPlan = useAppSelector(getNavItemsInfo)?.IsAllowManualFutureTimePunchesEnabled ?? false;
  const close = useClosing(params);
  const isOpen = useIsOpen();
  const ask = useScreenQuestion();
  const isBusy = useRef(false);
  const unsure = useRef<UnsureSave>(undefined);
  const [running, setRunning] = useState<PunchAct>();
  const [error, setError] = useState<string>();
  const { scheduleEntry } = params;

  async function send(punch: EditTimePunchEvent): Promise<boolean> {
    const body = toPunchBody(company.CompanyKey, punch, chosen);
    if (unsure.current && (await dispatch(findSaved(unsure.current, scheduleEntry)))) {
      close(true);
      if (!isSamePunch(unsure.current.body, body)) tellUntilRead('Please Check', SAVED_BEFORE);
      return true;
    }
    // Which of two equal times is meant was said for this try.
    dispatch(changePunchEdit(editing, { dstOptions: undefined }));
    const end = await dispatch(savePunch(body, scheduleEntry));
    unsure.current = end.unsure;
    if (end.end === 'done') {
      close(true);
      return true;
    }
    if (end.end !== 'refused' || !isOpen.current) {
      tellFailure(FAILED, end);
      return false;
    }
    setError(end.reason);
    if (end.ended) dispatch(changePunchEdit(editing, { effectiveEndDateTimeLocal: end.ended }));
    if (end.ambiguous) {
      const dstOptions = await askForDst(end.ambiguous, punch, company);
      dispatch(changePunchEdit(editing, { dstOptions }));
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
      const { TimePunchEventRequestKey: key } = request;
      const outcome = await dispatch(discardTimePunchEdits(scheduleEntry, key));
      if (outcome.end !== 'done') {
        tellFailure('Edit Not Discarded', outcome);
        return false;
      }
      close(false);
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
      if (isOpen.current) tellUntilRead(FAILED, await describeFailure(failure));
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
const isSamePunch = (one: PunchBody, other: PunchBody) =>
  isEqual({ ...one, DstOptions: undefined }, { ...other, DstOptions: undefined });

const SAVED_BEFORE =
  'Your first try was saved, without what you have changed since. Please check this time punch.';

/** Whoever went elsewhere meanwhile isn't fetched back. */
function useClosing(params: EditTimePunchParams) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const closeScreen = useCloseScreen();
  return function close(isSaved: boolean) {
    let isInFront = false;
    whenInFront(() => {
      isInFront = true;
      dispatch(navToPunchList(params, isSaved));
    });
    if (isInFront) return;
    closeScreen();
    if (isSaved) DozaraToast.show({ title: 'Time Punch Saved', colorScheme: ColorScheme.Success });
  };
}
