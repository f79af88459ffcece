import { useHubEvent } from 'app/foundation/hubEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { useCountsChanged } from 'app/session/badges';
import { useWhenInFront } from 'app/session/navigation';
import { debounce, throttle } from 'es-toolkit/function';
import { useEffect, useMemo, useState } from 'react';
import { refreshNotices } from '../api';

/** One decision may change many notices, each with an event of its own. */
const BURST_MS = 250;
/** Bursts may follow each other all morning. */
const PACE_MS = 1000;

/**
 * The list in front asks again when the service says that notices have changed. Others do so once they are
 * seen: this gives the time of the last news.
 */
export function useHeardNews(companyKey: string, notices: unknown): number {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const [heardAt, setHeardAt] = useState(0);
  const [refreshSoon, stop] = useMemo(() => {
    const refresh = throttle(() => {
      setHeardAt(Date.now());
      whenInFront(() => dispatch(refreshNotices()));
    }, PACE_MS);
    const soon = debounce(refresh, BURST_MS);
    return [soon, () => [soon, refresh].forEach(({ cancel }) => void cancel())];
  }, [dispatch, whenInFront]);
  useEffect(() => stop, [stop]);
  useHubEvent('notificationCenterHub', 'NotificationCenterItemChanged', refreshSoon);
  // Whoever allows no notifications isn't told of a notice otherwise.
  useCountsChanged({ known: notices, companyKey, ask: refreshSoon });
  return heardAt;
}
