import { isDefined } from 'app/foundation/records';
import type { NavRoute, NavState } from './routes';
import { withoutSecurity } from './securityGate';

const names = new Map<string, string>();

/** What a page calls the record that it shows, until the returned function is called. */
export function nameRecord(routeKey: string, name: string): () => void {
  names.set(routeKey, name);
  return () => void names.delete(routeKey);
}

/** Of the page in view, or of the one on which it was opened: a form is about what lies below it. */
export const getRecordName = ({ nav }: { nav: NavState }): string | undefined =>
  openedOnEachOther(withoutSecurity(nav))
    .map(({ key }) => names.get(key))
    .findLast(isDefined);

function openedOnEachOther({ type, index, routes }: NavState): NavRoute[] {
  const inView = routes.slice(type === 'stack' ? 0 : index, index + 1);
  const below = inView.at(-1)?.state;
  return below ? [...inView, ...openedOnEachOther(below)] : inView;
}
