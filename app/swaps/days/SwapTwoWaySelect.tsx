import type { DozaraDate } from 'app/foundation/dates';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import {
  CenteredSpinner,
  Colors,
  FailedBanner,
  FailedPage,
  InformationBar,
  MAYBE_MORE,
  NavigableTabBarTop,
  ScheduleEntryRepeatedSkeleton,
  UnreadableRow,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FilterBanner } from '../filters/FilterBanner';
import { MovedAssignment } from '../selection/MovedAssignment';
import type { FilterPages, ScheduleEntryConflictDto, SwappedEntry, TwoWaySwaps } from '../state';
import { EarlierDates } from './EarlierDates';
import { showAlertsOf } from './SwapTwoWayAlertDialog';
import { TwoWayDays } from './TwoWayDays';

type SwapTwoWaySelectProps = {
  /** What is to be given away. */
  scheduleEntry: SwappedEntry;
  /** What can be had in return. */
  swaps: TwoWaySwaps;
  /** Those of its days that are shown, with what the filter leaves. */
  days: TwoWaySwaps['days'];
  filterPage: FilterPages;
  /** Whether the service says what speaks against a trade. */
  isSwapValidationEnabled?: boolean;
  loadMore: (direction: 'later' | 'earlier') => void;
  onRefresh: (day: DozaraDate) => void;
  onRetry: () => void;
  /** The same function until something else is to be done: rows are drawn anew for another. */
  onPressAssignment: (row: ScheduleEntryConflictDto) => void;
  /** What the page is about, in place of the assignment that is to be given away. */
  header?: ReactNode;
  isTabHidden?: boolean;
};

/** Assignments to choose from, day by day, and on another tab what speaks against each. */
export function SwapTwoWaySelect(props: SwapTwoWaySelectProps) {
  const { scheduleEntry, swaps, isTabHidden = false } = props;
  const [isShowAlerts, setIsShowAlerts] = useState(false);
  const isLoading = swaps.loading.length > 0;

  return (
    <View style={styles.page}>
      <FilterBanner page={props.filterPage} />
      {props.header ?? (
        <View style={styles.header}>
          <MovedAssignment scheduleEntry={scheduleEntry} />
        </View>
      )}
      {!isTabHidden && (
        <NavigableTabBarTop
          onChangeTab={({ routeName }) => setIsShowAlerts(routeName === ALERTS)}
          state={{
            index: isShowAlerts ? 1 : 0,
            routes: TABS.map(({ routeName: name }) => ({ name })),
          }}
          tabs={props.isSwapValidationEnabled ? TABS : TABS.slice(0, 1)}
          testPrefix="SwapTwoWayTabBar:"
        />
      )}
      <InformationBar text="Choose assignment to swap with" />
      {swaps.days.size > 0 ? (
        <>
          <EarlierDates isLoading={isLoading} onPress={() => props.loadMore('earlier')} />
          {swaps.failed.length > 0 && !isLoading && (
            <FailedBanner message={swaps.failure ?? ''} onRetry={props.onRetry} />
          )}
          {swaps.incomplete.length > 0 && <UnreadableRow text={`${MAYBE_MORE}.`} />}
          <Days {...props} isShowAlerts={isShowAlerts} />
        </>
      ) : (
        <NothingYet {...props} />
      )}
    </View>
  );
}

const ALERTS = 'Alerts';
const TABS = ['Assignments', ALERTS].map((title) => ({ title, routeName: title }));

function NothingYet({ swaps, onRetry }: SwapTwoWaySelectProps) {
  const hasSkeletons = useIsOn(FeatureKey.ScheduleLoadingSkeleton);
  if (swaps.failed.length > 0 && swaps.loading.length === 0) {
    return <FailedPage message={swaps.failure ?? ''} onRetry={onRetry} />;
  }
  return hasSkeletons ? <ScheduleEntryRepeatedSkeleton /> : <CenteredSpinner />;
}

type DaysProps = SwapTwoWaySelectProps & { isShowAlerts: boolean };

function Days({ scheduleEntry, swaps, isShowAlerts, onPressAssignment, ...props }: DaysProps) {
  const { TimeFormat: timeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  const { width: windowWidth } = useWindowDimensions();
  const { conflictStaffMembers, conflictTasks } = swaps;
  const look = useMemo(() => {
    const subjects = { conflictStaffMembers, conflictTasks };
    const onPress = isShowAlerts
      ? (entry: ScheduleEntryConflictDto) => showAlertsOf(entry, subjects)
      : onPressAssignment;
    return { ...subjects, scheduleEntry, isShowAlerts, timeFormat, windowWidth, onPress };
  }, [
    conflictStaffMembers,
    conflictTasks,
    scheduleEntry,
    isShowAlerts,
    timeFormat,
    windowWidth,
    onPressAssignment,
  ]);
  return (
    <TwoWayDays
      answeredAt={swaps.answeredAt}
      days={props.days}
      look={look}
      onEndReached={() => props.loadMore('later')}
      onRefresh={props.onRefresh}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  header: { paddingHorizontal: 12, paddingVertical: 10 },
});
