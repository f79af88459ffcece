import { RouteKey } from 'app/session/navigation';
import { nameRecord } from 'app/session/place';
import { useContext, useLayoutEffect } from 'react';

/**
 * For every page about one record, such as "Emergency Night on June 10, 2026": whatever is pressed there, and on the
 * pages that open on it, is told by this name to whoever has something else in view by then.
 */
export function useRecordName(name: string | undefined): void {
  const routeKey = useContext(RouteKey);
  useLayoutEffect(() => (name ? nameRecord(routeKey, name) : undefined), [routeKey, name]);
}
