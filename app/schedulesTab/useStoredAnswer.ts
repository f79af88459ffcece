import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import type { LoadFailure } from 'app/schedule';
import { useEffectEvent, useLayoutEffect, useState } from 'react';

/**
 * Sends an older call when the screen opens, and again for another `subject`. The store gets the answer
 * and knows how the call stands; why it failed is kept here.
 */
export function useStoredAnswer(
  subject: string,
  ask: () => AppThunk<Promise<unknown>>,
): LoadFailure {
  const dispatch = useThunkDispatch();
  const [error, setError] = useState<unknown>();
  const [question, setQuestion] = useState({});
  const askAnew = useEffectEvent(() => void dispatch(ask()).catch(setError));

  // Before anything is drawn: the store may still hold the answer for another subject.
  useLayoutEffect(() => askAnew(), [subject, question]);

  return { error, retry: () => setQuestion({}) };
}
