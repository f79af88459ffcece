/*
 * Asks the phone's sensor who is holding it, and turns what comes back into one of the app's
 * result values. Authentication and enrolment share one path: a check that a sensor can be read,
 * then the prompt, then a translation of the failure code, and at the end the prompt is dismissed.
 * Callers get a result instead of an exception, so they need no catch of their own.
 */
import {
  BiometricAuthenticationType,
  FingerprintAuthenticationResultType,
} from 'app/foundation/sharedTypes';
import {
  dismissSensorPrompt,
  enrolSensor,
  promptForSensor,
  readSensor,
} from 'app/platform/protection/biometrics';

/**
 * Several codes share a result: leaving by the fallback counts as a cancel by the user, like
 * `user_cancel`. A code that isn't listed becomes `FailUnknown` at the lookup.
 */
const RESULT_BY_FAILURE: Record<string, FingerprintAuthenticationResultType> = {
  authentication_failed: FingerprintAuthenticationResultType.Fail,
  user_cancel: FingerprintAuthenticationResultType.FailUserCancel,
  user_fallback: FingerprintAuthenticationResultType.FailUserCancel,
  system_cancel: FingerprintAuthenticationResultType.FailSystemCancel,
  app_cancel: FingerprintAuthenticationResultType.FailSystemCancel,
  passcode_not_set: FingerprintAuthenticationResultType.FailNotAvailable,
  not_enrolled: FingerprintAuthenticationResultType.FailNotAvailable,
  not_available: FingerprintAuthenticationResultType.FailNotAvailable,
  changed: FingerprintAuthenticationResultType.FailChanged,
};

/**
 * A read that fails counts the same as having no sensor.
 */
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

export function doAuthenticate(description: string): Promise<FingerprintAuthenticationResultType> {
  return runPrompt(promptForSensor, description);
}

/** From here on the fingers and faces that the phone knows now count, and none that are added later. */
export function doEnrol(
  description = 'Enter fingerprint',
): Promise<FingerprintAuthenticationResultType> {
  // Differs from `doAuthenticate` only in the platform call that it hands over.
  return runPrompt(enrolSensor, description);
}

/** Never throws: whatever goes wrong with the sensor is one of the results. */
async function runPrompt(
  prompt: (message: string) => Promise<string | undefined>,
  description: string,
): Promise<FingerprintAuthenticationResultType> {
  if (!(await checkIsSupported())) return FingerprintAuthenticationResultType.FailNotAvailable;
  try {
    // No code means success, so an empty one would count as success too.
    const failure = await prompt(description);
    return failure
      ? doAuthenticationResultFromError(failure)
      : FingerprintAuthenticationResultType.Success;
  } catch {
    return FingerprintAuthenticationResultType.FailUnknown;
  } finally {
    // Runs after success, failure and exception alike. It isn't awaited, so the result doesn't
    // wait for the prompt to go.
    doCancel();
  }
}

export function doCancel(): void {
  dismissSensorPrompt().catch(() => {});
}

function doAuthenticationResultFromError(failure: string): FingerprintAuthenticationResultType {
  return RESULT_BY_FAILURE[failure] ?? FingerprintAuthenticationResultType.FailUnknown;
}
