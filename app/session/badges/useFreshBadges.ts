import { useHubEvent } from 'app/foundation/hubEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { refreshBadgeCounts } from './badging';

/** Wherever the person is: the badges are there to tell them of what they don't see. */
export function useFreshBadges(): void {
  const dispatch = useThunkDispatch();
  const refresh = () => dispatch(refreshBadgeCounts());
  useHubEvent('realTimeHub', 'BadgeCountsChanged', refresh);
  useHubEvent('realTimeHub', 'Connected', refresh);
}
