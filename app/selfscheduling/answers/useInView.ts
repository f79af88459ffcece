import type { SkipToken } from '@reduxjs/toolkit/query';
import { skipToken } from '@reduxjs/toolkit/query/react';
import type { Query } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import type { RouteName } from 'app/session/navigation';
import { isEqual } from 'es-toolkit/predicate';
import { useEffect, useRef, useState } from 'react';
import { selfSchedulingSelectors } from '../state';
import { useIsDrawn } from './useIsDrawn';

/** What the app's queries bring along to read what is known, and to ask. */
interface Endpoint<Args, Answer> {
  Types: { ResultType: Answer };
  useQueryState: (
    args: Args | SkipToken,
  ) => Omit<Query<Answer>, 'refetch'> & { isUninitialized: boolean };
  useQuerySubscription: (
    args: Args | SkipToken,
    options: { pollingInterval: number; refetchOnMountOrArgChange: true },
  ) => Pick<Query<Answer>, 'refetch'>;
}

interface View {
  /** Those of the page that shows the answer. */
  routes: readonly RouteName[];
  /** Others claim too: so often it's asked again. */
  everyMs?: number;
}

/**
 * Asks while the page is seen, and again each time it comes back and after each claim. What it knew stays
 * meanwhile. Covered, locked or asleep it asks nothing. A page that opens shows what is known first.
 */
export function useInView<Args extends object, Answer>(
  { useQueryState, useQuerySubscription }: Endpoint<Args, Answer>,
  args: Args | undefined,
  { routes, everyMs = 0 }: View,
): Query<Answer> {
  const isSeen = useAppSelector((state) =>
    selfSchedulingSelectors.shouldFetchSelfSchedulingEndpointWhenAnyRoutesVisible(state, routes),
  );
  const claim = useAppSelector(selfSchedulingSelectors.getLatestClaim);
  const endedClaim = claim?.at === 'asked' ? undefined : claim?.id;
  const [asked, setAsked] = useState(isSeen ? args : undefined);
  if (isSeen && !isEqual(asked, args)) setAsked(args);

  const isDrawn = useIsDrawn();
  const isAsked = isDrawn && asked !== undefined;
  const { isUninitialized, ...answer } = useQueryState(asked ?? skipToken);
  const isFetching = answer.isFetching || (asked !== undefined && isUninitialized);
  const { refetch } = useQuerySubscription(isAsked ? asked : skipToken, {
    pollingInterval: isSeen ? everyMs : 0,
    refetchOnMountOrArgChange: true,
  });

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

  return { ...answer, isFetching, refetch };
}
