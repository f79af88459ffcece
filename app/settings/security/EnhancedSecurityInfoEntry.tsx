import { useThunkDispatch } from 'app/foundation/state';
import { askToSignOut } from 'app/session/entrance';
import { useUncoverOnceDrawn } from 'app/session/lifecycle';
import { AuthPreference } from './AuthPreference';

/** Stands between the person and the app until they have proved again who they are. */
export function EnhancedSecurityInfoEntry() {
  const dispatch = useThunkDispatch();
  useUncoverOnceDrawn();

  return <AuthPreference back={() => dispatch(askToSignOut())} />;
}
