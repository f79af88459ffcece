import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** Phones take a touch away from what lies under it once it has become a swipe. */
export function useNoClickAfterSwipe(
  _view: RefObject<HostInstance | null>,
  _wasSwiped: RefObject<boolean>,
): void {}
