import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { useAppSelector } from 'app/foundation/state';
import {
  Colors,
  HeaderMenuRefreshButton,
  InformationBar,
  MultiHeaderMenuButtonRow,
  Refreshing,
} from 'app/kit';
import { ScheduleViewCoordinator, WhileInView } from 'app/schedule';
import { ScheduleViewTypes } from 'app/schedule/state';
import { EnhancedNavAction, useNavEvents } from 'app/session/navigation';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterBanner } from '../filters/FilterBanner';
import { SwapFilterButton } from '../filters/FilterHeaderIcon';
import { useScheduleFilter } from '../filters/useScheduleFilter';
import { FilterPages, isFilterApplied } from '../state';
import { swapStepOptions } from './swapStepOptions';
import { useSwapStart } from './useSwapStart';

const PAGE = FilterPages.SwapFilter;

/** Which of one's own assignments is to be swapped. */
export function SwapSchedule() {
  const isFiltered = useAppSelector((state) => isFilterApplied(state, PAGE));
  // The bar keeps its height when the filter ends, and the assignments their place.
  const [wasFiltered, setWasFiltered] = useState(isFiltered);
  const isShown = useScheduleFilter(ScheduleViewTypes.SwapSchedule);
  const { start, isAsking } = useSwapStart();
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) eventEmitter.emit(REFRESH_SCHEDULE_EVENT);
    },
  });

  return (
    <View style={styles.page}>
      <FilterBanner onDismiss={() => setWasFiltered(true)} page={PAGE} />
      <View style={styles.page}>
        <WhileInView>
          <ScheduleViewCoordinator
            isShown={isShown}
            onPressScheduleEntry={start}
            renderContentHeader={() => (
              <InformationBar
                isFitlerApplied={isFiltered || wasFiltered}
                testProperty="Swaps:UndoSearch"
                text="Tap assignment you want to swap."
              />
            )}
            scheduleFetchKey="SwapSchedule-1"
            viewType={ScheduleViewTypes.SwapSchedule}
          />
        </WhileInView>
        {isAsking && <Refreshing />}
      </View>
    </View>
  );
}

SwapSchedule.navigationOptions = swapStepOptions('Select Assignment', () => (
  <MultiHeaderMenuButtonRow>
    <SwapFilterButton filterPage={PAGE} />
    <HeaderMenuRefreshButton />
  </MultiHeaderMenuButtonRow>
));

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
