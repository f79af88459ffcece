import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Says what has just come up. iOS alone has no live regions, which do so elsewhere. */
export function useSpokenOnIos(...parts: unknown[]) {
  const spoken = parts.filter((part) => typeof part === 'string' && part !== '').join('. ');
  useEffect(() => {
    if (Platform.OS === 'ios' && spoken) AccessibilityInfo.announceForAccessibility(spoken);
  }, [spoken]);
}
