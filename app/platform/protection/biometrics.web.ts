import { recordCall, steered } from '../twin';

type Sensor = 'face' | 'fingerprint';

/** `failure` is the name under which a phone would report it, such as 'user_cancel'. */
interface BiometricsAnswer {
  sensor?: Sensor;
  failure?: string;
  isForbidden?: boolean;
}

export async function readSensor(): Promise<Sensor | undefined> {
  return steered<BiometricsAnswer>('biometrics', {}).sensor;
}

export async function isSensorForbidden(): Promise<boolean> {
  return steered<BiometricsAnswer>('biometrics', {}).isForbidden ?? false;
}

export async function promptForSensor(message: string): Promise<string | undefined> {
  recordCall('biometrics', 'prompt', { message });
  return steered<BiometricsAnswer>('biometrics', {}).failure;
}

export async function enrolSensor(message: string): Promise<string | undefined> {
  recordCall('biometrics', 'enrol', { message });
  return steered<BiometricsAnswer>('biometrics', {}).failure;
}

export async function forgetSensor(): Promise<void> {
  recordCall('biometrics', 'forget');
}

export async function dismissSensorPrompt(): Promise<void> {
  recordCall('biometrics', 'dismiss');
}
