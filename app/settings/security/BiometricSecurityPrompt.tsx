import { useThunkDispatch } from 'app/foundation/state';
import { usePressWindow } from 'app/kit';
import { cancelFingerprintAuthentication } from 'app/session/security';
import { useEffect, useEffectEvent } from 'react';
import { SecurityChoice } from './SecurityChoice';
import { SensorPicture, useSensorName } from './sensor';

interface BiometricSecurityPromptProps {
  authenticate: () => void;
  logoutAuthenticate: () => void;
}

/** The phone's own prompt opens at once; this stands behind it, to ask again or to give up. */
export function BiometricSecurityPrompt({
  authenticate,
  logoutAuthenticate,
}: BiometricSecurityPromptProps) {
  const dispatch = useThunkDispatch();
  const sensor = useSensorName() ?? 'Fingerprint';
  const pressSensor = usePressWindow(authenticate);
  const pressLogOut = usePressWindow(logoutAuthenticate);
  const askAtOnce = useEffectEvent(authenticate);

  useEffect(
    function askWhileShown() {
      askAtOnce();
      return () => {
        dispatch(cancelFingerprintAuthentication());
      };
    },
    [dispatch],
  );

  return (
    <SecurityChoice picture={<SensorPicture sensor={sensor} />} title="Security">
      <SecurityChoice.Button
        isPrimary
        onPress={pressSensor}
        testID={`EnterAuthModal:${sensor}`}
        title={`Use ${sensor}`}
      />
      <SecurityChoice.Text text="- OR - " />
      <SecurityChoice.Button onPress={pressLogOut} testID="EnterAuthModal:LogOut" title="Log Out" />
    </SecurityChoice>
  );
}
