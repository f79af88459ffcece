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
  return inView.flatMap(function withPages(route) {
    // What lies over the whole app, such as the choice of a company, was opened on no record.
    const isCovered = route !== inView.at(-1) && route.state?.type === 'drawer';
    return route.state && !isCovered ? [route, ...openedOnEachOther(route.state)] : route;
  });
}
