import { tellFailure } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { resendNotifications, type TrackedDay } from './api';
import type { ItemKey } from './types';

/** Sends again once, however often the button is pressed, and whichever day is looked at meanwhile. */
export function useResend(day: TrackedDay, onSent: (keys: readonly ItemKey[]) => void) {
  const dispatch = useThunkDispatch();
  const { isBusy: isResending, run } = useOneAtATime();

  const resend = (keys: readonly ItemKey[]) =>
    run(async () => {
      const outcome = await dispatch(resendNotifications(day, keys));
      if (outcome.end === 'done') onSent(keys);
      else tellFailure('Not Resent', outcome);
    });
  return { isResending, resend };
}
