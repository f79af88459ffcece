import type { SkipToken } from '@reduxjs/toolkit/query';
import { skipToken } from '@reduxjs/toolkit/query/react';
import type { Query } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import type { RouteName } from 'app/session/navigation';
import { isEqual } from 'es-toolkit/predicate';
import { useEffect, useRef, useState } from 'react';
import { selfSchedulingSelectors } from '../state';

type QueryHook<Args, Answer> = (
  args: Args | SkipToken,
  options: { pollingInterval: number; refetchOnMountOrArgChange: true },
) => Query<Answer>;

interface View {
  /** Those of the page that shows the answer. */
  routes: readonly RouteName[];
  /** Others claim too: so often it's asked again. */
  everyMs?: number;
}

/**
 * Asks while the page is seen, and again each time it comes back and after each claim. What it knew stays
 * meanwhile. Covered, locked or asleep it asks nothing.
 */
export function useInView<Args extends object, Answer>(
  useQuery: QueryHook<Args, Answer>,
  args: Args | undefined,
  { routes, everyMs = 0 }: View,
): Query<Answer> {
  const isSeen = useAppSelector((state) =>
    selfSchedulingSelectors.shouldFetchSelfSchedulingEndpointWhenAnyRoutesVisible(state, routes),
  );
  const claim = useAppSelector(selfSchedulingSelectors.getLatestClaim);
  const endedClaim = claim?.at === 'asked' ? undefined : claim?.id;
  const [asked, setAsked] = useState<Args>();
  if (isSeen && !isEqual(asked, args)) setAsked(args);

  const query = useQuery(asked ?? skipToken, {
    pollingInterval: isSeen ? everyMs : 0,
    refetchOnMountOrArgChange: true,
  });
  const { refetch, isFetching } = query;
  const isAsked = asked !== undefined;

  useEffect(
    function askOnReturn() {
      if (isSeen && isAsked) refetch();
    },
    [isSeen, isAsked, refetch],
  );

  const knownClaim = useRef(endedClaim);
  useEffect(
    function askAfterClaim() {
      // An answer that is on its way already may not know of it: it's asked for again after that.
      if (!isSeen || !isAsked || isFetching) return;
      if (endedClaim === undefined || endedClaim === knownClaim.current) return;
      knownClaim.current = endedClaim;
      refetch();
    },
    [isSeen, isAsked, isFetching, endedClaim, refetch],
  );

  return query;
}
