import { Answered, type Query, useKeptFresh } from 'app/answers';
import type { WithGaps } from 'app/foundation/records';
import { Colors, HeaderMenuRefreshButton } from 'app/kit';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useListQuestion } from '../../useListQuestion';
import { useSwapMarketActionNeededQuery, useSwapMarketHistoryQuery } from '../marketApi';
import { SwapMarketItemList } from '../rows/SwapMarketItemList';
import type { SwapMarketListItem } from '../types';
import { useOpenPostedShift } from './useOpenPostedShift';

/** Posted shifts for which this person has to choose somebody. */
export function SwapMarketActionNeeded() {
  return (
    <MarketTab
      fromRoute="ACTION_NEEDED"
      isActionNeededList
      placeholderText={'No Available Shifts\nPending Your Approval'}
      query={useSwapMarketActionNeededQuery(...useListQuestion())}
      showSelectionNeeded
    />
  );
}

/** What this person posted or asked for, and what became of it. */
export function SwapMarketHistory() {
  return (
    <MarketTab
      fromRoute="HISTORY"
      placeholderText="No History to Display"
      query={useSwapMarketHistoryQuery(...useListQuestion())}
      useRequestStatusForIcon
    />
  );
}

type MarketTabProps = {
  query: Query<WithGaps<SwapMarketListItem>>;
  fromRoute: Parameters<typeof useOpenPostedShift>[0];
} & Omit<
  ComponentProps<typeof SwapMarketItemList>,
  'swapMarketItemData' | 'missing' | 'onSelectSwapMarketItem'
>;

function MarketTab({ query, fromRoute, ...list }: MarketTabProps) {
  const open = useOpenPostedShift(fromRoute);
  // Others ask and decide while nobody looks.
  useKeptFresh(query, 0);
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {({ items, missing }) => (
          <SwapMarketItemList
            {...list}
            missing={missing}
            onSelectSwapMarketItem={open}
            swapMarketItemData={items}
          />
        )}
      </Answered>
    </View>
  );
}

const options = (context: ScreenContext) => ({
  ...detailsOptions('Schedules')(context),
  headerRight: () => <HeaderMenuRefreshButton />,
});
SwapMarketActionNeeded.navigationOptions = options;
SwapMarketHistory.navigationOptions = options;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
