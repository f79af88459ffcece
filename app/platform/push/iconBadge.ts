import { setBadgeCountAsync } from 'expo-notifications';
import { Platform } from 'react-native';

/** The number on the app's icon. Android shows one of its own, from the notifications that wait. */
export function setIconBadge(count: number): void {
  // Refused until the person allows notifications; then there is no badge.
  if (Platform.OS === 'ios') setBadgeCountAsync(count).catch(() => {});
}
