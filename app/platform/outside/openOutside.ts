import { Linking } from 'react-native';

/**
 * Hands an address or a `tel:` number to the phone; false when it has nothing that opens it. Never asks it first: phones
 * answer that only for the kinds of links that an app declares.
 */
export async function openOutside(url: string): Promise<boolean> {
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

/** The page of the app in the phone's own settings, where its owner decides what it may use. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
