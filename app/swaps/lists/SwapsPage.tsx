import { Answered, type Query, useKeptFresh } from 'app/answers';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  ColorScheme,
  Colors,
  HeaderMenuRefreshButton,
  NavigationOptions,
} from 'app/kit';
import { navigate, push, type ScreenContext } from 'app/session/navigation';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { clearFilters, FilterPages, getSwapCartState, type SwapBundle } from '../state';
import { SwapBundleList } from './SwapBundleList';

type SwapsPageProps = {
  query: Query<SwapBundle[]>;
  /** The swaps are opened to decide about them; elsewhere one can take back one's own. */
  isActionNeeded?: boolean;
};

/** What the tabs of the Swaps area have in common. */
export function SwapsPage({ query, isActionNeeded = false }: SwapsPageProps) {
  const dispatch = useThunkDispatch();
  // Whoever left the cart may believe that its swaps were sent.
  const waiting = useAppSelector((state) => getSwapCartState(state).entries.length);
  // Two people swap with each other: each comes back to see what the other has just done.
  useKeptFresh(query, 0);
  const openSwap = useCallback(
    (swapBundle: SwapBundle) =>
      dispatch(
        navigate('SwapDetails', {
          params: {
            requestKey: swapBundle.Swaps[0]?.RequestKey,
            showActionButtons: isActionNeeded,
            showCancelButton: !isActionNeeded,
            swapBundle,
          },
        }),
      ),
    [dispatch, isActionNeeded],
  );
  return (
    <View style={styles.page}>
      <View style={styles.list}>
        <Answered query={query}>
          {(swapBundles) => <SwapBundleList onPressSwap={openSwap} swapBundles={swapBundles} />}
        </Answered>
      </View>
      <ButtonBar>
        {waiting > 0 && (
          <BarButton
            onPress={() => dispatch(push('SwapCart'))}
            title={`See Cart (${waiting})`}
            variant="outline"
          />
        )}
        <BarButton
          colorScheme={ColorScheme.Success}
          onPress={() => dispatch(beginSwap)}
          testProperty="Swaps:Add"
          title="Add Swap"
        />
      </ButtonBar>
    </View>
  );
}

const beginSwap: AppThunk = (dispatch) => {
  dispatch(clearFilters(FilterPages.SwapFilter));
  dispatch(navigate('SwapCreate'));
};

export const swapsPageOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Swaps', 'exchange')(context),
  headerRight: () => <HeaderMenuRefreshButton />,
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  list: { flex: 1 },
});
