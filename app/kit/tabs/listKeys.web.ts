import type { KeyboardEvent } from 'react';

const ITEMS = '[role="tab"], [role="menuitem"]';
const STEPS: Record<string, number> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

/** For what holds tabs or the items of a menu: arrows lead from one to the next, and Space presses it. */
export const LIST_KEYS: object = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const { key, target, currentTarget } = event;
    const items = [...currentTarget.querySelectorAll<HTMLElement>(ITEMS)].filter(
      (item) => item.ariaDisabled !== 'true',
    );
    const at = items.indexOf(target as HTMLElement);
    if (at < 0) return;

    const next = nextOf(key, at, items.length);
    if (next !== undefined) items[next]?.focus();
    else if (key === ' ') items[at]?.click();
    else return;
    event.preventDefault();
  },
};

function nextOf(key: string, at: number, count: number): number | undefined {
  if (key === 'Home') return 0;
  if (key === 'End') return count - 1;
  const step = STEPS[key];
  return step && (at + step + count) % count;
}
