import { AFRESH } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getIsSwapEnabled } from 'app/session/navItems';
import { push, useWhenInFront } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { useRef, useState } from 'react';
import { swapApi } from '../api';
import { isTakenBySwapCart } from '../cart/cartActions';
import type { SwapOptions, SwappedEntry } from '../state';
import { assignmentArgs } from './assignmentArgs';
import { nextSwapStep } from './nextSwapStep';

/** Asks how an assignment can be swapped, and goes on from there. Only the last one that was tapped counts. */
export function useSwapStart() {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isSwapEnabled = useAppSelector(getIsSwapEnabled);
  const [isAsking, setIsAsking] = useState(false);
  const asked = useRef<SwappedEntry>(undefined);

  async function start(scheduleEntry: SwappedEntry) {
    if (dispatch(isTakenBySwapCart(scheduleEntry))) return;
    asked.current = scheduleEntry;
    setIsAsking(true);
    const answer = await askFor(scheduleEntry);
    if (asked.current !== scheduleEntry) return;
    asked.current = undefined;
    setIsAsking(false);
    whenInFront(() => goOn(scheduleEntry, answer));
  }

  function askFor(scheduleEntry: SwappedEntry): Answer | PromiseLike<Answer> {
    if (!isSwapEnabled) return {};
    const { initiate } = swapApi.endpoints.swapOptions;
    const args = assignmentArgs(scheduleEntry, CompanyKey);
    return dispatch(initiate(args, AFRESH));
  }

  function goOn(scheduleEntry: SwappedEntry, { data = {}, error }: Answer) {
    if (error) DismissibleAlert.alertCompat(undefined, describeError(error));
    else dispatch(push(nextSwapStep(data), { params: { scheduleEntry } }));
  }

  return { start, isAsking };
}

type Answer = { data?: SwapOptions; error?: unknown };
