import * as Application from 'expo-application';
import { Platform } from 'react-native';
import type { AppIdentity, PhoneKind, PhonePlatform } from './appIdentity';

export function readAppIdentity(): AppIdentity {
  return {
    version: Application.nativeApplicationVersion ?? '',
    applicationIdentifier: Application.applicationId ?? '',
    platform: Platform.OS as PhonePlatform,
    osVersion: String(Platform.Version),
  };
}

export function readPhoneKind(): PhoneKind {
  if (Platform.OS !== 'android') return { osRelease: String(Platform.Version) };
  return { osRelease: Platform.constants.Release, model: Platform.constants.Model };
}

/** Stays the same while the app is installed; an organisation sees no other device under it. */
export async function readDeviceIdentifier(): Promise<string> {
  if (Platform.OS === 'android') return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? '';
}
