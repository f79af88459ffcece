import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const SMALLEST_TABLET_SIDE = 600;
const STATUS_BAR_OF_SQUARE_IPHONES = 20;

export function isTablet(): boolean {
  if (Platform.OS === 'ios') return Platform.isPad;
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height) >= SMALLEST_TABLET_SIDE;
}

/** An iPhone whose camera reaches into the screen, so that headers begin further down. */
export function hasNotch(): boolean {
  const topInset = initialWindowMetrics?.insets.top ?? 0;
  return Platform.OS === 'ios' && !Platform.isPad && topInset > STATUS_BAR_OF_SQUARE_IPHONES;
}

/** A phone that refuses goes on turning, which is no reason to report a failure. */
export async function lockToPortrait(): Promise<void> {
  await lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
}
