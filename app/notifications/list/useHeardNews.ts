import { useHubEvent } from 'app/foundation/hubEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { useWhenInFront } from 'app/session/navigation';
import { debounce } from 'es-toolkit/function';
import { useEffect, useMemo } from 'react';
import { refreshNotices } from '../api';

/** One decision may change many notices, each with an event of its own. */
const BURST_MS = 250;

/** The list in front asks again when the service says that notices have changed; others do so once they are seen. */
export function useHeardNews(): void {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const refreshSoon = useMemo(
    () => debounce(() => whenInFront(() => dispatch(refreshNotices())), BURST_MS),
    [dispatch, whenInFront],
  );
  useEffect(() => refreshSoon.cancel, [refreshSoon]);
  useHubEvent('notificationCenterHub', 'NotificationCenterItemChanged', refreshSoon);
}
