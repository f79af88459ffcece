import { readLaunchLink, watchLinks } from 'app/platform/outside/incomingLinks';
import { isLateAnswer } from 'app/session/identity';
import { useEffect, useEffectEvent } from 'react';

/**
 * Android takes whoever looks into another app for a code for one who gave up, or ends the app meanwhile. This hears of
 * it when the browser leads back all the same, and gives the address.
 */
export function useLateSignIn(goOn: (address: string) => Promise<unknown>): void {
  const goOnWith = useEffectEvent(async (address: string | null) => {
    if (address && (await isLateAnswer(address))) await goOn(address);
  });

  useEffect(function hearOfLateAnswers() {
    readLaunchLink().then(goOnWith, () => {});
    return watchLinks(goOnWith);
  }, []);
}
