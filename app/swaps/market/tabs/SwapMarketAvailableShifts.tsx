import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { Colors } from 'app/kit';
import { openScheduleEntry, ScheduleViewCoordinator, WhileInView } from 'app/schedule';
import { ScheduleViewTypes } from 'app/schedule/state';
import { EnhancedNavAction, useNavEvents } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { FilterBanner } from '../../filters/FilterBanner';
import { useScheduleFilter } from '../../filters/useScheduleFilter';
import { FilterPages } from '../../state';
import { marketScheduleOptions } from '../marketScheduleOptions';

const PAGE = FilterPages.SwapMarketMyScheduleFilter;

/** What is on offer, among the person's own assignments. */
export function SwapMarketAvailableShifts() {
  const dispatch = useThunkDispatch();
  const isShown = useScheduleFilter(ScheduleViewTypes.SwapMarket);
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) eventEmitter.emit(REFRESH_SCHEDULE_EVENT);
    },
  });
  return (
    <View style={styles.page}>
      <FilterBanner page={PAGE} />
      <WhileInView>
        <ScheduleViewCoordinator
          isShown={isShown}
          onPressScheduleEntry={(...pressed) => dispatch(openScheduleEntry('Schedule', ...pressed))}
          scheduleFetchKey="swap-market-schedule"
          viewType={ScheduleViewTypes.SwapMarket}
        />
      </WhileInView>
    </View>
  );
}

SwapMarketAvailableShifts.navigationOptions = marketScheduleOptions(PAGE);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
