import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey, FingerprintAuthenticationResultType } from 'app/foundation/sharedTypes';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, OverdueNotice, usePressWindow } from 'app/kit';
import {
  getHasEnhancedSecurity,
  isPinCreated,
  setIsEnhancedSecurityAuthenticated,
} from 'app/session/auth';
import { onLoginComplete, useUncoverOnceDrawn } from 'app/session/lifecycle';
import { navigate } from 'app/session/navigation';
import { doEnrol, updatePreferredAuthType } from 'app/session/security';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SecurityChoice } from './SecurityChoice';
import { SensorPicture, useSensorName } from './sensor';

/** How the person wants to prove who they are from now on: by the phone's sensor or by a PIN. */
export function EnhancedSecurityPicker() {
  const dispatch = useThunkDispatch();
  const sensor = useSensorName();
  const isRequired = useAppSelector(getHasEnhancedSecurity) ?? false;
  const hasPin = useAppSelector(isPinCreated);
  const pressSensor = usePressWindow(() => dispatch(chooseSensor()));
  const pressSkip = usePressWindow(() => dispatch(chooseNothing()));
  useUncoverOnceDrawn();

  useEffect(
    function leaveNothingButPin() {
      if (!sensor) dispatch(navigate('CreatePin', { params: { backGoesToLogin: true } }));
    },
    [sensor, dispatch],
  );

  if (!sensor) return <View style={styles.empty} />;
  return (
    <SecurityChoice
      picture={<SensorPicture sensor={sensor} />}
      title={isRequired ? 'Security' : `${sensor} Login`}
    >
      <SecurityChoice.Text
        text={
          isRequired
            ? `Enhance your security with ${sensor} or 4-digit PIN login`
            : `Enroll in ${sensor} Login for quick app access.`
        }
      />
      <SecurityChoice.Button
        isPrimary
        onPress={pressSensor}
        testID={`EnhancedSecurity:${sensor}`}
        title={`Use ${sensor}`}
      />
      {isRequired ? (
        <>
          <SecurityChoice.Text text="- OR - " />
          <SecurityChoice.Button
            onPress={() => dispatch(choosePin())}
            testID="EnhancedSecurity:PIN"
            title={hasPin ? 'Use PIN' : 'Create PIN'}
          />
        </>
      ) : (
        <SecurityChoice.Button onPress={pressSkip} testID="skip" title="Skip >" />
      )}
      <OverdueNotice />
    </SecurityChoice>
  );
}

const chooseSensor = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if ((await doEnrol()) !== FingerprintAuthenticationResultType.Success) return;
  // At once: a phone that is put down while the service hears of it takes the proof back.
  dispatch(setIsEnhancedSecurityAuthenticated(true));
  await dispatch(updatePreferredAuthType('FINGERPRINT'));

  const state = getState();
  const owesBackupPin =
    isFeatureEnabled(state, FeatureKey.EnhancedMobileSecurityUpdates) && !isPinCreated(state);
  if (owesBackupPin) await dispatch(navigate('CreatePin'));
  else await dispatch(onLoginComplete());
};

/** With a PIN in place this screen only follows a full sign-in: a new one may take its place. */
const choosePin = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const hasPin = isPinCreated(getState());
  if (hasPin) await dispatch(updatePreferredAuthType('PIN'));
  await dispatch(navigate('CreatePin', { params: { backGoesToLogin: !hasPin } }));
};

const chooseNothing = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(updatePreferredAuthType('NONE'));
  await dispatch(onLoginComplete());
};

const styles = StyleSheet.create({ empty: { flex: 1, backgroundColor: Colors.Blue } });
