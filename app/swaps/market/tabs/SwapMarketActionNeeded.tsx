import { Answered, useKeptFresh } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, HeaderMenuRefreshButton } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  back,
  detailsOptions,
  navigate,
  type ScreenContext,
  useNavEvents,
} from 'app/session/navigation';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSwapMarketActionNeededQuery } from '../marketApi';
import { SwapMarketItemList } from '../rows/SwapMarketItemList';
import type { SwapMarketListItem } from '../types';

/** Posted shifts for which this person has to choose somebody. */
export function SwapMarketActionNeeded() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useSwapMarketActionNeededQuery({ companyKey }, { refetchOnMountOrArgChange: true });
  useKeptFresh(query, 0);
  useNavEvents({ onNavigationToCurrentTab: () => dispatch(back()) });
  const open = useCallback(
    ({ SwapMarketItemKey: swapMarketItemKey }: SwapMarketListItem) => {
      const params = { swapMarketItemKey, fromRoute: 'ACTION_NEEDED' };
      dispatch(navigate('ScheduleSwapMarketDetails', { params }));
    },
    [dispatch],
  );
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(items) => (
          <SwapMarketItemList
            isActionNeededList
            onSelectSwapMarketItem={open}
            placeholderText={'No Available Shifts\nPending Your Approval'}
            showSelectionNeeded
            swapMarketItemData={items}
          />
        )}
      </Answered>
    </View>
  );
}

SwapMarketActionNeeded.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Schedules')(context),
  headerRight: () => <HeaderMenuRefreshButton />,
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
