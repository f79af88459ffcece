import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from 'app/foundation/state';
import {
  type EntryScheduleView,
  useLocationGetLocationsForSwapsMutation,
} from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useSwapGetSwapTasksScheduleViewsQuery } from '../api';
import { toSwapBundle } from '../cards/toSwapBundle';
import { type CreateSwapEntry, SWAPS_CART, type SwapBundle } from '../state';
import { staffAndTasksOf, withPlaces } from './placesOfSwaps';

/** The cart as cards show it. Where its shifts are joins them once it's known: what is sent can be seen at once. */
export function useCartBundles(entries: readonly CreateSwapEntry[], cartKey: string): SwapBundle[] {
  const { ConfiguredSwapType } = useNavItemsInfoOrThrow();
  const bundles = useMemo(
    () => entries.map((entry) => toSwapBundle(entry, ConfiguredSwapType)),
    [entries, ConfiguredSwapType],
  );
  const places = usePlaces(bundles);
  const views = useViewsOfTask(cartKey !== SWAPS_CART ? bundles[0] : undefined);

  return useMemo(() => {
    const placed = places ? bundles.map((bundle) => withPlaces(bundle, places)) : bundles;
    return views ? placed.map((bundle) => withViews(bundle, views)) : placed;
  }, [bundles, places, views]);
}

/** Of the latest question alone. */
function usePlaces(bundles: readonly SwapBundle[]) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { IsDisplayLocationsOnMobileScheduleEntriesEnabled: areShown = false } =
    useNavItemsInfoOrThrow();
  const [ask, { data }] = useLocationGetLocationsForSwapsMutation();
  const staffAndTaskArray = useMemo(() => staffAndTasksOf(bundles), [bundles]);
  const question = areShown ? JSON.stringify(staffAndTaskArray) : '[]';

  const askForPlaces = useEffectEvent(() => ask({ query5: { companyKey, staffAndTaskArray } }));
  useEffect(
    function followSwaps() {
      if (question !== '[]') askForPlaces();
    },
    [question],
  );
  return areShown ? data?.items : undefined;
}

/** What is on offer says nothing of its schedule views. */
function useViewsOfTask(offer: SwapBundle | undefined) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const taskKey = offer?.Swaps[0]?.Task.TaskKey;
  const { currentData } = useSwapGetSwapTasksScheduleViewsQuery(
    taskKey ? { companyKey, taskKeys: [taskKey] } : skipToken,
  );
  return currentData?.items?.find((item) => item.taskKey === taskKey)?.scheduleViews;
}

function withViews(
  { Swaps: [first, ...others], ...bundle }: SwapBundle,
  ScheduleViews: EntryScheduleView[],
): SwapBundle {
  return { ...bundle, Swaps: first ? [{ ...first, ScheduleViews }, ...others] : others };
}
