import { type RootState, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { watchPushNotifications } from 'app/platform/push/pushNotifications';
import { isOverlayHidden, isUserAuthenticated } from 'app/session/auth';
import { getCurrentUser } from 'app/session/users';
import { useEffect } from 'react';
import { handlePushNotification, takeArrival } from './handlePushNotification';
import { isConsolidated, keepRegistered, takeNewToken } from './register';
import { getPushNotificationListenerState, PushNotificationListenerState } from './state';

/** Keeps this phone registered for whoever uses the app, and opens what they press. */
export function usePushNotifications(): void {
  const dispatch = useThunkDispatch();
  const occasion = useAppSelector(getOccasion);

  useEffect(
    function watch() {
      return watchPushNotifications({
        onArrival: takeArrival,
        onPress: (notification) => dispatch(handlePushNotification(notification)),
        onNewToken: (token) => dispatch(takeNewToken(token)),
      });
    },
    [dispatch],
  );

  useEffect(
    function register() {
      if (occasion) dispatch(keepRegistered());
    },
    [occasion, dispatch],
  );
}

/** Each new one is a reason to look whether the service knows this phone. None: nobody is in front of the app. */
function getOccasion(state: RootState): string | undefined {
  const isSomebodyThere =
    isUserAuthenticated(state) && getCurrentUser(state) !== null && !isOverlayHidden(state);
  if (!isSomebodyThere) return undefined;
  if (!isConsolidated(state)) return 'older way';
  const { Uninititialized } = PushNotificationListenerState;
  return getPushNotificationListenerState(state) === Uninititialized ? 'start' : 'subscribed';
}
