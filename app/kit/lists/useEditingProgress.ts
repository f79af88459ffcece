import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { startTransition } from '../modals/transition';

const SLIDE_MS = 300;

/** How far the list has slid into its editing mode: from 0 to 1. */
export function useEditingProgress(isEditing: boolean) {
  const [progress] = useState(() => new Animated.Value(0));
  const [areSelectorsShown, setAreSelectorsShown] = useState(isEditing);
  if (isEditing && !areSelectorsShown) setAreSelectorsShown(true);

  useEffect(
    function slide() {
      // A slide cut short by the next one never reports its end, which is no longer true.
      return startTransition(progress, isEditing ? 1 : 0, SLIDE_MS, () =>
        setAreSelectorsShown(isEditing),
      );
    },
    [isEditing, progress],
  );
  return { progress, areSelectorsShown };
}
