import { tellFailure, tellUnlessSeen } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { RouteKey } from 'app/session/navigation';
import { getOwnAct } from 'app/session/server';
import { useContext } from 'react';
import { resendNotifications, type TrackedDay } from './api';
import type { ItemKey } from './types';

/** Sends again once, however often the button is pressed, and whichever day is looked at meanwhile. */
export function useResend(day: TrackedDay, onSent: (keys: readonly ItemKey[]) => void) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const { isBusy: isResending, run } = useOneAtATime();

  const resend = (keys: readonly ItemKey[]) =>
    run(async () => {
      const act = getOwnAct();
      const outcome = await dispatch(resendNotifications(day, keys));
      if (outcome.end !== 'done') {
        tellFailure('Not Resent', outcome);
        return;
      }
      dispatch(tellUnlessSeen({ act, routeKey, told: 'Notifications Resent' }));
      onSent(keys);
    });
  return { isResending, resend };
}
