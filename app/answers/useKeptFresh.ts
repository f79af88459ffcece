import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { EnhancedNavAction, useNavEvents, useWhenInFront } from 'app/session/navigation';
import type { Query } from './Answered';

type KeptQuery = Pick<Query<unknown>, 'fulfilledTimeStamp' | 'refetch'> & {
  /** For the button, where it does more. */
  refresh?: () => unknown;
};

const FRESH_MS = 60_000;

/**
 * Others decide while nobody looks: what is older is asked for again once it comes into view, and
 * anything when "Refresh" is pressed.
 */
export function useKeptFresh(
  { fulfilledTimeStamp, refetch, refresh = refetch }: KeptQuery,
  freshMs = FRESH_MS,
): void {
  const whenInFront = useWhenInFront();

  function refreshIfOld() {
    if (fulfilledTimeStamp && Date.now() - fulfilledTimeStamp > freshMs) refetch();
  }
  useNavEvents({
    onNavigationDidFocus: refreshIfOld,
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) refresh();
    },
  });
  useEventListener(RESUME_COMPLETE_EVENT, () => whenInFront(refreshIfOld));
}
