import { Answered, useKeptFresh } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, HeaderMenuRefreshButton } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { back, detailsOptions, type ScreenContext, useNavEvents } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { useSwapMarketHistoryQuery } from '../marketApi';
import { SwapMarketItemList } from '../rows/SwapMarketItemList';
import { useOpenPostedShift } from './useOpenPostedShift';

/** What this person posted or asked for, and what became of it. */
export function SwapMarketHistory() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useSwapMarketHistoryQuery({ companyKey }, { refetchOnMountOrArgChange: true });
  // Somebody else decides, while nobody looks.
  useKeptFresh(query, 0);
  useNavEvents({ onNavigationToCurrentTab: () => dispatch(back()) });
  const open = useOpenPostedShift('HISTORY');
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(history) => (
          <SwapMarketItemList
            onSelectSwapMarketItem={open}
            placeholderText="No History to Display"
            swapMarketItemData={history}
            useRequestStatusForIcon
          />
        )}
      </Answered>
    </View>
  );
}

SwapMarketHistory.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Schedules')(context),
  headerRight: () => <HeaderMenuRefreshButton />,
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
