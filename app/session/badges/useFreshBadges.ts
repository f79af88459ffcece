import { useHubEvent } from 'app/foundation/hubEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { getCountsAsText } from './badgeSelectors';
import { refreshBadgeCounts } from './badging';
import { useCountsChanged } from './useCountsChanged';

/** Wherever the person is: the badges are there to tell them of what they don't see. */
export function useFreshBadges(): void {
  const dispatch = useThunkDispatch();
  // Until a company is entered the service refuses the question, and then it's asked anyway.
  const isInCompany = useAppSelector(getSelectedCompanyKey) !== undefined;
  const refresh = () => isInCompany && dispatch(refreshBadgeCounts());
  useCountsChanged({ known: useAppSelector(getCountsAsText), ask: refresh });
  useHubEvent('realTimeHub', 'Connected', refresh);
}
