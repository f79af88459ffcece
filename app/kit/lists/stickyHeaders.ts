import { Platform } from 'react-native';

/** For lists whose headers stay on top. The browser has no native driver, and says so. */
export const STICKY_HEADERS = { useNativeDriver: Platform.OS !== 'web' };
