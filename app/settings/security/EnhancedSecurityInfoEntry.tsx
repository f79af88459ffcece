import { useThunkDispatch } from 'app/foundation/state';
import { navigateToLogout } from 'app/session/auth';
import { useUncoverOnceDrawn } from 'app/session/lifecycle';
import { AuthPreference } from './AuthPreference';

/** Stands between the person and the app until they have proved again who they are. */
export function EnhancedSecurityInfoEntry() {
  const dispatch = useThunkDispatch();
  useUncoverOnceDrawn();

  return <AuthPreference back={() => dispatch(navigateToLogout())} />;
}
