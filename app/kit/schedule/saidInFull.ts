import { Platform } from 'react-native';

/** What a screen reader says where a code such as "OPRA" stands. Browsers allow a mere text no other name. */
export const saidInFull = (...names: (string | null | undefined)[]) => ({
  accessibilityLabel: (Platform.OS !== 'web' && names.filter(Boolean).join(' ')) || undefined,
});
