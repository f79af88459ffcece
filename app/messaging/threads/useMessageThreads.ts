import { useKeptFresh } from 'app/answers';
import { useHubEvent } from 'app/foundation/hubEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useCountsChanged } from 'app/session/badges';
import { useWhenInFront } from 'app/session/navigation';
import { useMessagingArgs } from '../data/messagingArgs';
import { getThreadList, refreshMessageThreads, useMessageThreadsQuery } from '../state';

/** The threads of the selected company, kept up to date while they are on screen. */
export function useMessageThreads() {
  const dispatch = useThunkDispatch();
  const args = useMessagingArgs();
  const query = useMessageThreadsQuery(args);
  const masked = useAppSelector((state) => getThreadList(state, { ...args, phiEnabled: false }));

  const whenInFront = useWhenInFront();
  // What lies behind another screen, or the lock, is asked for again once it's seen.
  const refresh = () => whenInFront(() => dispatch(refreshMessageThreads()));
  useKeptFresh(query, 0);
  useHubEvent('messagingHub', 'MessageThreadChanged', (companyKey) => {
    if (companyKey === args.companyKey) refresh();
  });
  useCountsChanged({ known: query.currentData, companyKey: args.companyKey, ask: refresh });
  useHubEvent('realTimeHub', 'Connected', refresh);
  // After the unlock the list stays where it is, until the answer that can be read is there.
  return { ...query, currentData: query.currentData ?? masked };
}
