import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

type BackPressOptions = {
  /** What is left is the page itself: in a browser, Escape only closes what lies over it. */
  isPage?: boolean;
};

/** Takes every press of the phone's back button while told to: who began last is asked first. */
export function useBackPress(
  isTaking: boolean,
  onBackPress: () => void,
  _options?: BackPressOptions,
): void {
  const handlePress = useEffectEvent(onBackPress);

  useEffect(
    function takeBackPresses() {
      if (!isTaking) return undefined;
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        handlePress();
        return true;
      });
      return () => subscription.remove();
    },
    [isTaking],
  );
}
