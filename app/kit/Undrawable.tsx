import { Log } from 'app/foundation/log';
import { useEffect } from 'react';

/** A wrong value in the service's data must not take the whole screen down. */
export function Undrawable({ reason }: { reason: unknown }) {
  useEffect(
    function logWhyNothingShows() {
      Log.warn(reason);
    },
    [reason],
  );
  return null;
}
