import { useHubEvent } from 'app/foundation/hubEvents';
import { useAppSelector } from 'app/foundation/state';
import { useGrowingPauses } from 'app/foundation/useGrowingPauses';
import { getCurrentUser } from 'app/session/users';

interface CountsListener {
  /** All that the questions have brought so far. */
  known: unknown;
  /** Of one company, or else of all. */
  companyKey?: string;
  ask: () => void;
}

/**
 * Asks again when the hub tells that something else waits for this person: whoever allows no notifications hears of a
 * new message only so.
 */
export function useCountsChanged({ known, companyKey, ask }: CountsListener): void {
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  const askOnceDue = useGrowingPauses({ known, ask });
  useHubEvent('realTimeHub', 'BadgeCountsChanged', (company, person) => {
    if (person === userKey && (companyKey === undefined || company === companyKey)) askOnceDue();
  });
}
