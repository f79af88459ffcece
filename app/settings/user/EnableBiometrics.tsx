import { useScreenQuestion } from 'app/answers';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { DozaraSwitch, FontAwesome5ProIconNames, SettingsRow, SwitchSize } from 'app/kit';
import { getMobileAuthorizationType, ServerAuthType } from 'app/session/auth';
import { useState } from 'react';
import { Platform } from 'react-native';
import { PinModal } from '../security/reveal/PinModal';
import { enrolSensorOfOwner, isSensorReady, switchSensorOff } from './switchSensor';

/** The phone's sensor in place of the PIN. The switch shows what the lock goes by. */
export function EnableBiometrics() {
  const dispatch = useThunkDispatch();
  const isOn = useAppSelector(getMobileAuthorizationType) === ServerAuthType.FINGERPRINT;
  const isAllowed = useIsOn(FeatureKey.MobileUserSettingsResetSecurityPin);
  const { isBusy, run } = useOneAtATime();
  const [isPinAsked, setIsPinAsked] = useState(false);
  const ask = useScreenQuestion();

  async function askBeforeSwitchingOff() {
    const isSure = await ask(
      'Are You Sure?',
      'You will not be able to use fingerprint or facial recognition to access information on Dozara.',
      { okLabel: 'YES' },
    );
    if (isSure) await dispatch(switchSensorOff());
  }

  function toggle() {
    run(async () => {
      if (isOn) await askBeforeSwitchingOff();
      // The phone may know more fingers than its owner's, and the app may have been left open.
      else if (await isSensorReady()) setIsPinAsked(true);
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
        onRightPin={() => run(() => dispatch(enrolSensorOfOwner()))}
        question="Please enter your 4 digit PIN to enable biometrics."
      />
    </>
  );
}
