import { Linking } from 'react-native';

/** Hands an address or a `tel:` number to the phone. Nobody waits for it or hears of its failure. */
export function openOutside(url: string): void {
  Linking.openURL(url).catch(() => {});
}
