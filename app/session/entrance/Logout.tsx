import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { CenteredSpinner, Colors, NavigationOptions } from 'app/kit';
import { navigate, RouteKey, useWhenInFront } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { useContext, useEffect } from 'react';
import { askToSignOut } from './askToSignOut';
import { signOut } from './signOut';

/** The place that every sign-out goes through. Nothing leads back from it. */
export function Logout() {
  const dispatch = useThunkDispatch();

  useEffect(
    function signOutOnceShown() {
      dispatch(signOut());
    },
    [dispatch],
  );

  return <Waiting />;
}

Logout.navigationOptions = NavigationOptions('Sign Out', 'sign-out');

/** The drawer's entry: it leads out of the drawer, where links could still open something. */
export function SignOut() {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const whenInFront = useWhenInFront();
  // Whoever stays leaves this page behind in the drawer, and may come back to it.
  const isInFront = useAppSelector(
    (state) => navigationSelectors.getCurrentNavRoute(state)?.key === routeKey,
  );

  useEffect(
    function leaveDrawer() {
      if (!isInFront) return;
      dispatch(askToSignOut()).then((isLeaving) => {
        if (!isLeaving) whenInFront(() => dispatch(navigate('Home')));
      });
    },
    [dispatch, isInFront, whenInFront],
  );

  return <Waiting />;
}

const Waiting = () => <CenteredSpinner backgroundColor={Colors.Blue} color={Colors.White} />;
