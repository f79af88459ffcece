import { useKeptFresh } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { useEffect, useEffectEvent } from 'react';
import { followThread, type OfThread, useMessageThreadQuery } from '../state';

/** Who is in a conversation, and whether one may answer: as it is when its messages came last. */
export function useThread(thread: OfThread, messagesCameAt: number | undefined) {
  const dispatch = useThunkDispatch();
  const query = useMessageThreadQuery(thread);
  const isGone = query.data === null;
  // The notification of a new conversation may come before the list that has it.
  useKeptFresh({ ...query, refetch: () => isGone && query.refetch() }, 0);

  const follow = useEffectEvent(() => dispatch(followThread(thread)));
  useEffect(
    function followAnswers() {
      if (messagesCameAt) follow();
    },
    [messagesCameAt],
  );
  return query;
}
