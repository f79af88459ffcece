import { useRecordName } from 'app/answers';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { nameEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { RouteKey } from 'app/session/navigation';
import { useContext, useReducer, useRef } from 'react';
import { sendSplitShift } from './sendSplitShift';
import type { SplitEntry } from './splitHalves';
import { problemOfSplitTime, splitTimeOf } from './splitTime';
import { createSplitReducer, startSplit } from './splitWizard';

export interface SplitShiftParams {
  scheduleEntry: SplitEntry;
  /** Whether the company lets either half be offered to everybody. */
  showSendToAvailableShifts?: boolean;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}SwapSplitShift`]: SplitShiftParams;
  }
}

/** A split in the making, which ends with the screen. */
export function useSplitWizard({ scheduleEntry }: SplitShiftParams) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const isNextDayAllowed = useIsOn(FeatureKey.WebSwapSplitting);
  const isOverride =
    scheduleEntry.AvailableShiftPriority?.IsShiftRemovalThresholdOverrideEnabled ?? false;
  const [wizard, tell] = useReducer(createSplitReducer(isOverride), isOverride, startSplit);
  const isSending = useRef(false);
  useRecordName(nameEntry(scheduleEntry, useAppSelector(getSelectedCompanyOrThrow)));

  function cutAt(time: string) {
    const splitTime = splitTimeOf(scheduleEntry, time);
    const problem = problemOfSplitTime(scheduleEntry, splitTime, isNextDayAllowed);
    if (problem) DismissibleAlert.alertCompat('Invalid time', problem);
    else tell({ type: 'cutAt', splitTime });
  }

  async function submit() {
    const { splitTime, first, second } = wizard;
    if (!splitTime || isSending.current) return;
    isSending.current = true;
    tell({ type: 'sent' });
    const split = { scheduleEntry, splitTime, first, second };
    const errors = await dispatch(sendSplitShift(split, routeKey));
    isSending.current = false;
    tell({ type: 'answered', errors });
  }

  return { wizard, tell, cutAt, submit };
}
