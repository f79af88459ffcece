import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useEffect, useState } from 'react';
import { useMessagingArgs } from '../data/messagingArgs';
import { fetchMessageThreadsPage, getThreadList, hasMoreThreads } from '../state';

/** More than a screen holds. */
const AT_ONCE = 20;

/**
 * Asks for page after page, until a list has as many rows as it needs. A page may hold none of them: archived
 * threads come among the others.
 */
export function useFollowingThreads(rowCount: number) {
  const dispatch = useThunkDispatch();
  const args = useMessagingArgs();
  const list = useAppSelector((state) => getThreadList(state, args));
  const [wanted, setWanted] = useState(AT_ONCE);
  const [failure, setFailure] = useState<{ error: unknown; args: object }>();

  const pageCount = list?.pageCount;
  const isAsking = hasMoreThreads(list) && rowCount < wanted && failure?.args !== args;
  useEffect(
    function askForNextPage() {
      if (!isAsking || !pageCount) return;
      dispatch(fetchMessageThreadsPage(args)).catch((error) => setFailure({ error, args }));
    },
    [args, dispatch, isAsking, pageCount],
  );

  return {
    isAsking,
    error: failure?.args === args ? failure.error : undefined,
    askAgain: () => setFailure(undefined),
    askForMore: () => setWanted(rowCount + AT_ONCE),
  };
}
