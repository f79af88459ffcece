import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Takes every press of the hardware back button: the component mounted last is asked first. */
export function useBackPress(onBackPress: () => void): void {
  const handlePress = useEffectEvent(onBackPress);

  useEffect(function takeBackPresses() {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      handlePress();
      return true;
    });
    return () => subscription.remove();
  }, []);
}
