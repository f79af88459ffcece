import { useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { useCloseScreen } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { useEffect, useRef, useState } from 'react';
import type { RequestCalendarState, RequestSchedule } from '../state';
import { finishChoice } from './chosenDays';
import { confirmRequestDays } from './confirmRequestDays';

/** Takes the chosen days into the request and closes the screen, unless the person has done so before. */
export function useTakeDays() {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const [isTaking, setIsTaking] = useState(false);
  const call = useRef<AbortController>(undefined);
  useEffect(() => () => call.current?.abort(), []);

  async function takeDays(chosen: RequestCalendarState, schedule: RequestSchedule) {
    if (call.current) return;
    const waiting = new AbortController();
    call.current = waiting;
    setIsTaking(true);
    DozaraToast.closeRead();
    try {
      await dispatch(confirmRequestDays(finishChoice(chosen, schedule), waiting.signal));
      if (!waiting.signal.aborted) closeScreen();
    } catch (error) {
      if (!waiting.signal.aborted) tellFailure(error);
    }
    call.current = undefined;
    setIsTaking(false);
  }

  return { takeDays, isTaking };
}

const tellFailure = (error: unknown) =>
  DozaraToast.show({
    colorScheme: ColorScheme.Danger,
    title: 'Days Not Saved',
    description: describeError(error),
  });
