import { BiometricAuthenticationType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraIcon, IconType } from 'app/kit';
import { selectBiometricAuthenticationType } from 'app/session/auth';
import { SvgFaceID } from './SvgFaceID';

type SensorName = 'Face ID' | 'Fingerprint';

/** What the phone's sensor is called on screen; nothing where there is none. */
export function useSensorName(): SensorName | undefined {
  switch (useAppSelector(selectBiometricAuthenticationType)) {
    case BiometricAuthenticationType.FacialRecognition:
      return 'Face ID';
    case BiometricAuthenticationType.Fingerprint:
      return 'Fingerprint';
    default:
      return undefined;
  }
}

export function SensorPicture({ sensor }: { sensor?: SensorName }) {
  return sensor === 'Face ID' ? (
    <SvgFaceID color={Colors.White} size={140} />
  ) : (
    <DozaraIcon
      iconName="fingerprint"
      iconSize="120px"
      iconType={IconType.Material}
      overrideColor={Colors.White}
    />
  );
}
