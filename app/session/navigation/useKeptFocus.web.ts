import { useEffect, useRef } from 'react';

/** What had the focus on a page. A list may draw its rows anew: then its words find it. */
type Place = { element: WeakRef<HTMLElement>; words: string };

const CONTROLS = '[tabindex="0"], button, a[href]';
/** In frames: a list needs a few before its rows are there. */
const PATIENCE = 60;

/** Whoever comes "Back" to a page by keys goes on where they left it, and not at its top. */
export function useKeptFocus(pageKey: string): void {
  const places = useRef(new Map<string, Place>());

  useEffect(
    function noteFocus() {
      const note = ({ target }: FocusEvent) => {
        const element = target as HTMLElement;
        if (!element.matches(CONTROLS)) return;
        places.current.set(pageKey, { element: new WeakRef(element), words: wordsOf(element) });
      };
      document.addEventListener('focusin', note);
      return () => document.removeEventListener('focusin', note);
    },
    [pageKey],
  );

  useEffect(
    function returnFocus() {
      const place = places.current.get(pageKey);
      if (!place) return undefined;
      let framesLeft = PATIENCE;
      const look = () => {
        if (!isFocusLost()) return;
        find(place)?.focus({ preventScroll: true });
        framesLeft -= 1;
        if (framesLeft > 0) frame = requestAnimationFrame(look);
      };
      let frame = requestAnimationFrame(look);
      return () => cancelAnimationFrame(frame);
    },
    [pageKey],
  );
}

const wordsOf = (element: HTMLElement) =>
  `${element.dataset.testid} ${element.ariaLabel ?? element.textContent}`;

function find({ element, words }: Place): HTMLElement | undefined {
  const last = element.deref();
  if (last?.checkVisibility()) return last;
  const controls = [...document.querySelectorAll<HTMLElement>(CONTROLS)];
  return controls.find((control) => wordsOf(control) === words && control.checkVisibility());
}

/** It's nowhere, or on a page that has been left. */
function isFocusLost(): boolean {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || !activeElement.checkVisibility();
}
