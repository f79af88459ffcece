import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import {
  type AlertInstance,
  DismissibleAlert,
  DozaraSwitch,
  FontAwesome5ProIconNames,
  SettingsRow,
  SwitchSize,
} from 'app/kit';
import { getMobileAuthorizationType, ServerAuthType } from 'app/session/auth';
import { useNavEvents } from 'app/session/navigation';
import { useRef, useState } from 'react';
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
  const question = useRef<AlertInstance>(undefined);

  async function askBeforeSwitchingOff() {
    question.current = DismissibleAlert.alert(
      'Are You Sure?',
      'You will not be able to use fingerprint or facial recognition to access information on Dozara.',
      { okLabel: 'YES' },
    );
    const isSure = await question.current.promise.then(() => true).catch(() => false);
    if (isSure) await dispatch(switchSensorOff());
  }
  useNavEvents({ onNavigationDidLeaveFocus: () => question.current?.close() });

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
