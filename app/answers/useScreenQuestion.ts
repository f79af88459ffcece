import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { useNavEvents } from 'app/session/navigation';
import { useEffect, useRef } from 'react';

export type Question = Parameters<typeof DismissibleAlert.alert>;

/** With the name of its record, which may lie behind the question, or be one of several on the screen. */
export const questionAbout = (
  name: string | undefined,
  [title, text, look]: Question,
): Question => {
  const isPlain = !text || typeof text === 'string';
  return [title, isPlain ? [text, name].filter(Boolean).join('\n\n') : text, look];
};

/**
 * Asks about what the screen shows, and tells whether the person agrees. A notification may lead elsewhere
 * meanwhile: there, they would take the question for one about something else, so it closes. It is asked once: the second
 * of two taps may come before it covers the button.
 */
export function useScreenQuestion(): (...question: Question) => Promise<boolean> {
  const closeWithScreen = useClosedWithScreen();
  const isOpen = useRef(false);
  return async function ask(...question) {
    if (isOpen.current) return false;
    isOpen.current = true;
    const asked = DismissibleAlert.question(...question);
    closeWithScreen(asked);
    const isAgreed = await asked.promise.then(
      () => true,
      () => false,
    );
    isOpen.current = false;
    return isAgreed;
  };
}

/** The same for an alert that something else opens. */
export function useClosedWithScreen(): (alert: AlertInstance) => void {
  const open = useRef<AlertInstance>(undefined);
  const withdraw = () => open.current?.close();
  useNavEvents({ onNavigationDidLeaveFocus: withdraw });
  useEffect(() => withdraw, []);

  return (alert) => {
    open.current = alert;
  };
}
