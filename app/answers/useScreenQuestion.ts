import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { useNavEvents } from 'app/session/navigation';
import { useEffect, useRef } from 'react';

export type Question = Parameters<typeof DismissibleAlert.alert>;

/**
 * Asks about what the screen shows, and tells whether the person agrees. A notification may lead elsewhere
 * meanwhile: there, they would take the question for one about something else, so it closes.
 */
export function useScreenQuestion(): (...question: Question) => Promise<boolean> {
  const asked = useRef<AlertInstance>(undefined);
  const withdraw = () => asked.current?.close();
  useNavEvents({ onNavigationDidLeaveFocus: withdraw });
  useEffect(() => withdraw, []);

  return function ask(...question) {
    asked.current = DismissibleAlert.alert(...question);
    return asked.current.promise.then(
      () => true,
      () => false,
    );
  };
}
