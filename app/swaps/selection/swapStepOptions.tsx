import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import type { ReactNode } from 'react';

/** The header of a step on the way to a swap; `title` names the page. */
export function swapStepOptions(title: string, headerRight?: () => ReactNode) {
  return (context: ScreenContext) => ({
    ...detailsOptions('Swaps')(context),
    title,
    headerRight,
  });
}
