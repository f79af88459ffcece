import { FingerprintAuthenticationResultType } from 'app/foundation/sharedTypes';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors } from 'app/kit';
import {
  getMobileAuthorizationType,
  hasCreatedPin,
  holdProof,
  ServerAuthType,
  setHasPhiEnabled,
  setIsEnhancedSecurityAuthenticated,
} from 'app/session/auth';
import { askForSignIn, checkPin, onLoginComplete } from 'app/session/lifecycle';
import { doAuthenticate, doEnrol, updatePreferredAuthType } from 'app/session/security';
import { describeError } from 'app/session/server';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackArrow } from './BackArrow';
import { BiometricSecurityPrompt } from './BiometricSecurityPrompt';
import { PinEntry } from './PinEntry';
import { useSensorName } from './sensor';

interface AuthPreferenceProps {
  /** Leaves without having proved anything. */
  back: () => void;
}

/** Has the person prove again who they are, in the way that they chose. */
export function AuthPreference({ back }: AuthPreferenceProps) {
  const dispatch = useThunkDispatch();
  const type = useAppSelector(getMobileAuthorizationType);
  const hasSensor = useSensorName() !== undefined;
  const [isPinNeeded, setIsPinNeeded] = useState(false);

  if (type !== ServerAuthType.FINGERPRINT || !hasSensor || isPinNeeded) {
    return <PinCheck back={back} />;
  }
  return (
    <BiometricSecurityPrompt
      authenticate={() => dispatch(authenticateWithSensor(() => setIsPinNeeded(true)))}
      logoutAuthenticate={back}
    />
  );
}

function PinCheck({ back }: AuthPreferenceProps) {
  const dispatch = useThunkDispatch();
  const { top } = useSafeAreaInsets();
  const [status, setStatus] = useState<'open' | 'checking' | 'passed'>('open');
  const [subtitle, setSubtitle] = useState('');

  async function check(pin: string) {
    setSubtitle('');
    setStatus('checking');
    try {
      const isRight = await dispatch(checkPin(pin));
      setSubtitle(isRight ? '' : 'Incorrect PIN');
      setStatus(isRight ? 'passed' : 'open');
      if (isRight) await dispatch(passWithPin());
    } catch (error) {
      setSubtitle(describeError(error));
      setStatus('open');
    }
  }

  return (
    <View style={[styles.screen, { paddingTop: top + 8 }]}>
      <View style={styles.header}>
        <BackArrow onPress={back} testID="backButton" />
      </View>
      <PinEntry
        isPinSuccess={status === 'passed'}
        onEnteredPin={check}
        showLoadingSpinner={status === 'checking'}
        subtitle={subtitle}
        title="Enter PIN"
      />
    </View>
  );
}

const authenticateWithSensor =
  (askForPin: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await doAuthenticate('Confirm fingerprint to continue');
    if (result === FingerprintAuthenticationResultType.Success) {
      await dispatch(passCheck());
    } else if (result === FingerprintAuthenticationResultType.FailChanged) {
      if (hasCreatedPin(getState())) askForPin();
      else await dispatch(askForSignIn());
    }
  };

/** Whoever types the PIN though they chose the sensor has fingers that the app doesn't know yet. */
const passWithPin = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const hasChosenSensor = getMobileAuthorizationType(getState()) === ServerAuthType.FINGERPRINT;
  const isStillProof = holdProof();
  await dispatch(passCheck());
  if (hasChosenSensor && isStillProof()) await doEnrol('Confirm fingerprint to use it again');
};

const passCheck = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(setHasPhiEnabled(true));
  dispatch(setIsEnhancedSecurityAuthenticated(true));
  // Whoever has turned the sensor off goes on with the PIN that they have.
  const type = getMobileAuthorizationType(getState()) ?? ServerAuthType.NONE;
  if (type <= ServerAuthType.UNDECIDED) await dispatch(updatePreferredAuthType('PIN'));
  await dispatch(onLoginComplete(true));
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Blue },
  header: { alignItems: 'flex-start' },
});
