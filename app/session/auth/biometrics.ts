import {
  BiometricAuthenticationType,
  FingerprintAuthenticationResultType,
} from 'app/foundation/sharedTypes';
import { dismissSensorPrompt, promptForSensor, readSensor } from 'app/platform/biometrics';

const RESULT_BY_FAILURE: Record<string, FingerprintAuthenticationResultType> = {
  authentication_failed: FingerprintAuthenticationResultType.Fail,
  user_cancel: FingerprintAuthenticationResultType.FailUserCancel,
  user_fallback: FingerprintAuthenticationResultType.FailUserCancel,
  system_cancel: FingerprintAuthenticationResultType.FailSystemCancel,
  app_cancel: FingerprintAuthenticationResultType.FailSystemCancel,
  passcode_not_set: FingerprintAuthenticationResultType.FailNotAvailable,
  not_enrolled: FingerprintAuthenticationResultType.FailNotAvailable,
  not_available: FingerprintAuthenticationResultType.FailNotAvailable,
};

export async function checkIsSupported(): Promise<boolean> {
  return (await readSensor().catch(() => undefined)) !== undefined;
}

export async function doGetBiometricAuthenticationType(): Promise<BiometricAuthenticationType> {
  switch (await readSensor().catch(() => undefined)) {
    case 'face':
      return BiometricAuthenticationType.FacialRecognition;
    case 'fingerprint':
      return BiometricAuthenticationType.Fingerprint;
    case undefined:
      return BiometricAuthenticationType.None;
  }
}

/** Never throws: whatever goes wrong with the sensor is one of the results. */
export async function doAuthenticate(
  description = 'Enter fingerprint',
): Promise<FingerprintAuthenticationResultType> {
  if (!(await checkIsSupported())) return FingerprintAuthenticationResultType.FailNotAvailable;
  try {
    const failure = await promptForSensor(description);
    return failure
      ? doAuthenticationResultFromError(failure)
      : FingerprintAuthenticationResultType.Success;
  } catch {
    return FingerprintAuthenticationResultType.FailUnknown;
  } finally {
    doCancel();
  }
}

export function doCancel(): void {
  dismissSensorPrompt().catch(() => {});
}

function doAuthenticationResultFromError(failure: string): FingerprintAuthenticationResultType {
  return RESULT_BY_FAILURE[failure] ?? FingerprintAuthenticationResultType.FailUnknown;
}
