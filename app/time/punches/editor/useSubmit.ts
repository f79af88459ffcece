import { tellFailure, tellUntilRead } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DismissibleAlert, DozaraToast } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo } from 'app/session/navItems';
import { useCloseScreen, useWhenInFront } from 'app/session/navigation';
import { describeFailure } from 'app/session/server';
import { isEqual } from 'es-toolkit/predicate';
import { useEffect, useRef, useState } from 'react';
import {
  changePunchEdit,
  type EditTimePunchEvent,
  getSelectedKeys,
  type PunchEditing,
} from '../../state';
import { type EditTimePunchParams, navToPunchList } from '../routes';
import { askForDst } from './askForDst';
import { refuseFuture } from './punchRules';
import { findSaved, savePunch, type UnsureSave } from './savePunch';
import { toPunchBody } from './toPunchBody';

const FAILED = 'Time Punch Not Submitted';

/** Sends the punch once, and tells how it ended, also when the editor was left meanwhile. */
export function useSubmit(params: EditTimePunchParams, editing: PunchEditing) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const chosen = useAppSelector((state) => getSelectedKeys(state, editing));
  const mayPlan = useAppSelector(getNavItemsInfo)?.IsAllowManualFutureTimePunchesEnabled ?? false;
  const close = useClosing(params);
  const isOpen = useIsOpen();
  const isBusy = useRef(false);
  const unsure = useRef<UnsureSave>(undefined);
  const [isSending, setIsSending] = useState(false);
  const [error, setError] = useState<string>();
  const { scheduleEntry } = params;

  async function send(punch: EditTimePunchEvent) {
    const body = toPunchBody(company.CompanyKey, punch, chosen);
    if (unsure.current && (await dispatch(findSaved(unsure.current, scheduleEntry)))) {
      close();
      if (!isEqual(unsure.current.body, body)) tellUntilRead('Please Check', SAVED_BEFORE);
      return;
    }
    // Which of two equal times is meant was said for this try.
    dispatch(changePunchEdit(editing, { dstOptions: undefined }));
    const end = await dispatch(savePunch(body, scheduleEntry));
    unsure.current = end.unsure;
    if (end.end === 'done') {
      close();
    } else if (end.ambiguous && isOpen.current) {
      const dstOptions = await askForDst(end.ambiguous, punch, company);
      dispatch(changePunchEdit(editing, { dstOptions }));
    } else if (end.end === 'refused' && isOpen.current) {
      setError(end.reason);
    } else {
      tellFailure(FAILED, end);
    }
  }

  async function submit(punch: EditTimePunchEvent) {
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
    isBusy.current = true;
    setIsSending(true);
    setError(undefined);
    try {
      await send(punch);
    } catch (failure) {
      tellUntilRead(FAILED, await describeFailure(failure));
    } finally {
      isBusy.current = false;
      setIsSending(false);
    }
  }
  return { isSending, error, submit };
}

const SAVED_BEFORE =
  'Your first try was saved, without what you have changed since. Please check this time punch.';

/** Whoever went elsewhere meanwhile isn't fetched back. */
function useClosing(params: EditTimePunchParams) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const closeScreen = useCloseScreen();
  return function close() {
    let isInFront = false;
    whenInFront(() => {
      isInFront = true;
      dispatch(navToPunchList(params, true));
    });
    if (isInFront) return;
    closeScreen();
    DozaraToast.show({ title: 'Time Punch Saved', colorScheme: ColorScheme.Success });
  };
}

function useIsOpen() {
  const isOpen = useRef(false);
  useEffect(function followOpening() {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
}
