import { useEffect, useEffectEvent } from 'react';

/**
 * The browser's back button would leave the page, unless there is always one more entry to leave. There are two: a
 * second press may come before the first is answered.
 */
export function useBackButton(onBack: () => void): void {
  const goBack = useEffectEvent(onBack);

  useEffect(function stayOnPage() {
    function answerBack() {
      window.history.pushState(null, '');
      goBack();
    }
    window.history.pushState(null, '');
    window.history.pushState(null, '');
    window.addEventListener('popstate', answerBack);
    return () => window.removeEventListener('popstate', answerBack);
  }, []);
}
