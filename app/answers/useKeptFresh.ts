import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useNavEvents, useWhenInFront } from 'app/session/navigation';
import type { Query } from './Answered';

const FRESH_MS = 60_000;

/** Others decide while nobody looks: what is older is asked for again once it comes into view. */
export function useKeptFresh({
  fulfilledTimeStamp,
  refetch,
}: Pick<Query<unknown>, 'fulfilledTimeStamp' | 'refetch'>): void {
  const whenInFront = useWhenInFront();

  function refreshIfOld() {
    if (fulfilledTimeStamp && Date.now() - fulfilledTimeStamp > FRESH_MS) refetch();
  }
  useNavEvents({ onNavigationDidFocus: refreshIfOld });
  useEventListener(RESUME_COMPLETE_EVENT, () => whenInFront(refreshIfOld));
}
