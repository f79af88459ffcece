import { useHubEvent } from 'app/foundation/hubEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { useMessagingArgs } from '../data/messagingArgs';
import { refreshMessageThreads, useMessageThreadsQuery } from '../state';

/** The threads of the selected company, kept up to date while they are on screen. */
export function useMessageThreads() {
  const dispatch = useThunkDispatch();
  const args = useMessagingArgs();
  useHubEvent('messagingHub', 'MessageThreadChanged', (companyKey) => {
    if (companyKey === args.companyKey) dispatch(refreshMessageThreads());
  });
  return useMessageThreadsQuery(args);
}
