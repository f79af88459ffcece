import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Every press counts as handled: the button never closes the app. */
export function useBackButton(onBack: () => void): void {
  const goBack = useEffectEvent(onBack);

  useEffect(function takeBackPresses() {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      goBack();
      return true;
    });
    return () => subscription.remove();
  }, []);
}
