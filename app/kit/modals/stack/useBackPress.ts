import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Takes every press of the hardware back button, once told to: who began last is asked first. */
export function useBackPress(isTaking: boolean, onBackPress: () => void): void {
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
