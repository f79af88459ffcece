import { useThunkDispatch } from 'app/foundation/state';
import { CenteredSpinner, Colors, NavigationOptions } from 'app/kit';
import { navigateToLogout } from 'app/session/auth';
import { useEffect } from 'react';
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

  useEffect(
    function leaveDrawer() {
      dispatch(navigateToLogout());
    },
    [dispatch],
  );

  return <Waiting />;
}

const Waiting = () => <CenteredSpinner backgroundColor={Colors.Blue} color={Colors.White} />;
