import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Dimensions, Platform } from 'react-native';

const SMALLEST_TABLET_SIDE = 600;

export function isTablet(): boolean {
  if (Platform.OS === 'ios') return Platform.isPad;
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height) >= SMALLEST_TABLET_SIDE;
}

/** A phone that refuses goes on turning, which is no reason to report a failure. */
export async function lockToPortrait(): Promise<void> {
  await lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
}
