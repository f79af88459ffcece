import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DozaraSwitch, FontAwesome5ProIconNames, SettingsRow, SwitchSize } from 'app/kit';
import { getMobileAuthorizationType, getProof, ServerAuthType } from 'app/session/auth';
import { useState } from 'react';
import { Platform } from 'react-native';
import { PinModal } from '../security/reveal/PinModal';
import { enrolSensorOfOwner, isSensorReady, switchSensorOff } from './switchSensor';

/** The phone's sensor in place of the PIN. The switch shows what the lock goes by. */
export function EnableBiometrics() {
  const dispatch = useThunkDispatch();
  const isOn = useAppSelector(getMobileAuthorizationType) === ServerAuthType.FINGERPRINT;
  const isAllowed = useIsOn(FeatureKey.MobileUserSettingsResetSecurityPin);
  const isProofMissing = useAppSelector(getProof) === 'none';
  const [isBusy, setIsBusy] = useState(false);
  const [isPinAsked, setIsPinAsked] = useState(false);

  async function hold(change: () => Promise<unknown>) {
    setIsBusy(true);
    await change().finally(() => setIsBusy(false));
  }
  const enrol = () => hold(() => dispatch(enrolSensorOfOwner()));

  function toggle() {
    hold(async () => {
      if (isOn) await dispatch(switchSensorOff());
      else if (!(await isSensorReady())) return;
      // Where data is hidden in place, the app is open to whoever holds the phone.
      else if (isProofMissing) setIsPinAsked(true);
      else await dispatch(enrolSensorOfOwner());
    });
  }

  return (
    <>
      <SettingsRow
        iconName={FontAwesome5ProIconNames.Fingerprint}
        subtitle="Facial or fingerprint recognition"
        title="Enable Biometrics"
      >
        <DozaraSwitch
          isChecked={isOn}
          isDisabled={isBusy || !isAllowed}
          label="Enable Biometrics"
          onToggle={toggle}
          size={Platform.OS === 'ios' ? SwitchSize.Small : SwitchSize.Medium}
        />
      </SettingsRow>
      <PinModal
        isVisible={isPinAsked}
        onClose={() => setIsPinAsked(false)}
        onRightPin={enrol}
        question="Please enter your 4 digit PIN to enable biometrics."
      />
    </>
  );
}
