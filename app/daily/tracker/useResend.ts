import { tellFailure } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { useRef, useState } from 'react';
import { resendNotifications, type TrackedDay } from './api';
import type { ItemKey } from './types';

/** Sends again once, however often the button is pressed, and whichever day is looked at meanwhile. */
export function useResend(day: TrackedDay, onSent: (keys: readonly ItemKey[]) => void) {
  const dispatch = useThunkDispatch();
  const isRunning = useRef(false);
  const [isResending, setIsResending] = useState(false);

  async function resend(keys: readonly ItemKey[]) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsResending(true);
    try {
      const outcome = await dispatch(resendNotifications(day, keys));
      if (outcome.end === 'done') onSent(keys);
      else tellFailure('Not Resent', outcome);
    } finally {
      isRunning.current = false;
      setIsResending(false);
    }
  }
  return { isResending, resend };
}
