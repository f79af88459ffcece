import type { DozaraDate } from 'app/foundation/dates';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, FailedBanner, Refreshing, UnreadableRow } from 'app/kit';
import { ScheduleCalendar, WeekDisplayTypeUserPreferenceToast } from 'app/schedule';
import { ScheduleViewTypes } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  getIsDisplayLegendNeeded,
  getUnsureRequestDays,
  type RequestCalendarState,
  setMakeRequestState,
} from '../state';
import { type DayRules, getPickedDays } from './chosenDays';
import { RequestLegendModal } from './legend/RequestLegendModal';
import { RequestConflictsScheduleCalendarHeader } from './RequestConflictsScheduleCalendarHeader';
import { useRequestMonth } from './useRequestMonth';

type CalendarProps = {
  chosen: RequestCalendarState;
  rules: DayRules;
  onPressDay: (day: DozaraDate) => void;
};

/** The person's shifts, month by month, and which days can be had. */
export function RequestConflictsScheduleCalendar({ chosen, rules, onPressDay }: CalendarProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const hasSkeletons = useIsOn(FeatureKey.ScheduleLoadingSkeleton);
  const { month, showMonth, isLoading, failure, retry } = useRequestMonth();
  const { days, availability } = rules.schedule;
  const entries = useMemo(() => [...days.values()].flat(), [days]);
  const unsureDays = useAppSelector(getUnsureRequestDays);
  const monthKey = month.formatAsYearMonth();
  const isUnsure = [...unsureDays].some((day) => day.startsWith(monthKey));
  const pickedDays = useMemo(() => getPickedDays(chosen, rules), [chosen, rules]);

  return (
    <View style={styles.page}>
      <RequestConflictsScheduleCalendarHeader
        chosen={chosen}
        month={month}
        onChangeMonth={showMonth}
      />
      {failure && <FailedBanner message={failure} onRetry={retry} />}
      {isUnsure && <UnreadableRow text="A day that looks free here may not be." />}
      <View style={styles.calendar}>
        <ScheduleCalendar
          availability={availability}
          highlightedDay={month}
          // The months beside the one on screen will be loaded once they are turned to.
          isRefreshing={!failure}
          isScheduleLoadingSkeletonEnabled={hasSkeletons}
          loadedDays={days}
          onChangeMonth={showMonth}
          onSelectDate={onPressDay}
          pickedDays={pickedDays}
          scheduleEntries={entries}
          selectedCompany={company}
          viewType={ScheduleViewTypes.RequestAvailability}
        />
        {isLoading && !hasSkeletons && <Refreshing />}
      </View>
      <WeekDisplayTypeUserPreferenceToast />
      <RequestLegendModal
        isVisible={useAppSelector(getIsDisplayLegendNeeded)}
        onClose={() => dispatch(setMakeRequestState({ isDisplayLegendNeeded: false }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  calendar: { flex: 1 },
});
