import * as Application from 'expo-application';
import { Platform } from 'react-native';
import type { AppIdentity, PhonePlatform } from './appIdentity';

export function readAppIdentity(): AppIdentity {
  return {
    version: Application.nativeApplicationVersion ?? '',
    applicationIdentifier: Application.applicationId ?? '',
    platform: Platform.OS as PhonePlatform,
    osVersion: String(Platform.Version),
  };
}

/** Stays the same while the app is installed; an organisation sees no other device under it. */
export async function readDeviceIdentifier(): Promise<string> {
  if (Platform.OS === 'android') return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? '';
}
