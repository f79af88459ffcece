import { useKeptFresh } from 'app/answers';
import { useHubEvent } from 'app/foundation/hubEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useMessagingArgs } from '../data/messagingArgs';
import { getThreadList, refreshMessageThreads, useMessageThreadsQuery } from '../state';

/** The threads of the selected company, kept up to date while they are on screen. */
export function useMessageThreads() {
  const dispatch = useThunkDispatch();
  const args = useMessagingArgs();
  const query = useMessageThreadsQuery(args);
  const masked = useAppSelector((state) => getThreadList(state, { ...args, phiEnabled: false }));

  function refreshOwn(companyKey?: string) {
    if (companyKey === args.companyKey) dispatch(refreshMessageThreads());
  }
  useKeptFresh(query, 0);
  useHubEvent('messagingHub', 'MessageThreadChanged', refreshOwn);
  // Whoever allows no notifications hears nothing else of a new message.
  useHubEvent('realTimeHub', 'BadgeCountsChanged', refreshOwn);
  // After the unlock the list stays where it is, until the answer that can be read is there.
  return { ...query, currentData: query.currentData ?? masked };
}
