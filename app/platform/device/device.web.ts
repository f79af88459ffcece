import Constants from 'expo-constants';
import { steered } from '../twin';
import type { AppIdentity, PhoneKind } from './appIdentity';

/** The service knows only phones, so the browser passes for one. */
export function readAppIdentity(): AppIdentity {
  return steered<AppIdentity>('device', {
    version: Constants.expoConfig?.version ?? '1.0.0',
    applicationIdentifier: 'com.dozara.app',
    platform: 'android',
    osVersion: '16',
  });
}

export function readPhoneKind(): PhoneKind {
  return { osRelease: readAppIdentity().osVersion, model: 'Browser' };
}

const DEVICE_IDENTIFIER_KEY = 'dozara-browser-device';

export async function readDeviceIdentifier(): Promise<string> {
  const known = localStorage.getItem(DEVICE_IDENTIFIER_KEY);
  if (known) return known;
  const identifier = crypto.randomUUID();
  localStorage.setItem(DEVICE_IDENTIFIER_KEY, identifier);
  return identifier;
}
