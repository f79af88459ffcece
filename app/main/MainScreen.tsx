import { skipToken } from '@reduxjs/toolkit/query';
import { useWait } from 'app/foundation/patience';
import { type RootState, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DialogVisibility, OutOfSight } from 'app/kit';
import {
  getIsSwitchingCompanies,
  getSelectedCompany,
  getSelectedCompanyKey,
} from 'app/session/companies';
import {
  getRouteNamesToShow,
  isSwapMarketEnabled,
  navigationApi,
  useNavigationFetchNavigationQuery,
} from 'app/session/navItems';
import { navigate, reset } from 'app/session/navigation';
import { FIRST_DRAWER_ITEMS, firstDrawerItem, navigationSelectors } from 'app/session/place';
import { type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react';
import { KeepWhileWaiting } from './KeepWhileWaiting';
import { TabView } from './TabView';
import { TABS } from './tabDefinitions';
import { WaitingForCompany } from './WaitingForCompany';

const getOfferedRoutes = (state: RootState) =>
  getSelectedCompany(state) ? getRouteNamesToShow(state) : null;

/** The drawer and its screens above the bottom tabs, once the company says what it allows. */
export function MainScreen({ children }: { children: ReactNode }) {
  const offered = useAppSelector(getOfferedRoutes);
  const selectedRoute = useAppSelector(navigationSelectors.getSelectedDrawerRouteName);
  const { isError, refetch } = useNavigationItems();
  const isOfThisCompany = useNewStartAfterCompanyChange(offered !== null);
  const isPlaced = usePlaceOnFirstItem(offered, selectedRoute);

  const tabs = TABS.filter(({ route }) => offered?.includes(route));

  return (
    <OutOfSight value={useContext(DialogVisibility) !== 'shown'}>
      <KeepWhileWaiting
        isWaiting={!isOfThisCompany || !isPlaced}
        placeholder={<WaitingForCompany hasFailed={isError} onRetry={refetch} />}
      >
        <TabView selectedTab={tabs.find(({ route }) => route === selectedRoute)} tabs={tabs}>
          {children}
        </TabView>
      </KeepWhileWaiting>
    </OutOfSight>
  );
}

function useNavigationItems() {
  const companyKey = useAppSelector(getSelectedCompanyKey);
  const query = useNavigationFetchNavigationQuery(companyKey ? { companyKey } : skipToken, {
    // In seconds: entering the company has just asked, and may have waited for slower answers since.
    refetchOnMountOrArgChange: 60,
  });
  useWait(
    query.isFetching && !query.currentData,
    navigationApi.util.getRunningQueryThunk('navigationFetchNavigation', {
      companyKey: companyKey ?? '',
    }),
    query.refetch,
  );
  return query;
}

/**
 * A link may lead into another company. Whatever is open shows the data of the one before, so the
 * main screen starts anew. Who chooses a company from the list is taken to a new one anyway.
 */
function useNewStartAfterCompanyChange(hasAnswer: boolean): boolean {
  const dispatch = useThunkDispatch();
  const companyKey = useAppSelector(getSelectedCompanyKey);
  const isSwitching = useAppSelector(getIsSwitchingCompanies);
  const [ownCompanyKey, setOwnCompanyKey] = useState(companyKey);
  if (isSwitching && ownCompanyKey !== companyKey) setOwnCompanyKey(companyKey);
  const isOther = companyKey !== ownCompanyKey && !isSwitching;

  useLayoutEffect(
    function startAnew() {
      if (isOther && hasAnswer) dispatch(reset('HomeMain', { key: null }));
    },
    [isOther, hasAnswer, dispatch],
  );

  return !isOther && !isSwitching;
}

/** True once the drawer stands on an item that this person has. */
function usePlaceOnFirstItem(offered: string[] | null, selectedRoute = ''): boolean {
  const dispatch = useThunkDispatch();
  const hasSwapMarket = useAppSelector(isSwapMarketEnabled);
  const firstItem = offered && firstDrawerItem(offered, hasSwapMarket);
  const lastFirstItem = useRef(firstItem);
  const isMisplaced =
    selectedRoute !== firstItem &&
    FIRST_DRAWER_ITEMS.some((name) => name === selectedRoute) &&
    !offered?.includes(selectedRoute);

  useLayoutEffect(
    function followCompany() {
      if (!firstItem) return;
      const hasChanged = lastFirstItem.current !== null && lastFirstItem.current !== firstItem;
      lastFirstItem.current = firstItem;
      if (hasChanged || isMisplaced) dispatch(navigate(firstItem));
    },
    [firstItem, isMisplaced, dispatch],
  );

  return firstItem !== null && !isMisplaced;
}
