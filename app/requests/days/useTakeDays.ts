import { useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { useCloseScreen } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { useEffect, useRef, useState } from 'react';
import type { RequestCalendarState, RequestSchedule } from '../state';
import { finishChoice } from './chosenDays';
import { confirmRequestDays } from './confirmRequestDays';

/** Of all that is said about the chosen days: one message at a time, and none of it on other pages. */
const DAYS = 'requestDays';

export const tellOfDays = (title: string, description?: string) =>
  void DozaraToast.show({ id: DAYS, colorScheme: ColorScheme.Danger, title, description });
export const hideWordsOfDays = () => DozaraToast.close(DAYS);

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
    hideWordsOfDays();
    try {
      await dispatch(confirmRequestDays(finishChoice(chosen, schedule), waiting.signal));
      if (!waiting.signal.aborted) closeScreen();
    } catch (error) {
      if (!waiting.signal.aborted) tellOfDays('Days Not Saved', describeError(error));
    }
    call.current = undefined;
    setIsTaking(false);
  }

  return { takeDays, isTaking };
}
