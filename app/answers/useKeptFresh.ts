import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { EnhancedNavAction, useNavEvents, useWhenInFront } from 'app/session/navigation';
import { getLatestArrival, mayLackNewsOfOthers } from 'app/session/server';
import type { Query } from './QueryFailure';

type KeptQuery = Pick<Query<unknown>, 'startedTimeStamp' | 'fulfilledTimeStamp' | 'refetch'> & {
  /** Nobody has to press "Retry" who comes back with a connection. */
  isError?: boolean;
  /** For the button, where it does more. */
  refresh?: () => unknown;
  /** Whether it may lack what has changed since, however young it is: for what knows better when it was asked. */
  hasNews?: () => boolean;
};

const FRESH_MS = 60_000;

/**
 * Others decide while nobody looks: what is older is asked for again once it comes into view, and
 * anything when "Refresh" is pressed. So is what may lack something that has changed since, however young it is.
 */
export function useKeptFresh(
  {
    fulfilledTimeStamp,
    startedTimeStamp = fulfilledTimeStamp ?? 0,
    isError = false,
    refetch,
    refresh = refetch,
    hasNews = () => mayLackNewsOfOthers(startedTimeStamp),
  }: KeptQuery,
  freshMs = FRESH_MS,
): void {
  const whenInFront = useWhenInFront();

  function refreshIfOld() {
    // What is kept for longer is nothing that people decide or plan.
    const isNews = freshMs <= FRESH_MS && hasNews();
    const isOld =
      fulfilledTimeStamp !== undefined &&
      (Date.now() - fulfilledTimeStamp > freshMs ||
        fulfilledTimeStamp < getLatestArrival() ||
        isNews);
    if (isError || isOld) refetch();
  }
  useNavEvents({
    onNavigationDidFocus(at) {
      if (startedTimeStamp < at) refreshIfOld();
    },
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) refresh();
    },
  });
  useEventListener(RESUME_COMPLETE_EVENT, () => whenInFront(refreshIfOld));
}
