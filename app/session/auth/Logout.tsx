import { useThunkDispatch } from 'app/foundation/state';
import { CenteredSpinner, Colors, NavigationOptions } from 'app/kit';
import { useEffect } from 'react';
import { signOut } from './signOut';

/** Both the place that every sign-out goes through and the drawer's entry for it. */
export function Logout() {
  const dispatch = useThunkDispatch();

  useEffect(
    function signOutOnceShown() {
      dispatch(signOut());
    },
    [dispatch],
  );

  return <CenteredSpinner backgroundColor={Colors.Blue} color={Colors.White} />;
}

Logout.navigationOptions = NavigationOptions('Sign Out', 'sign-out');
