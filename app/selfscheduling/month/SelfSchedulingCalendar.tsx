import { weakMapMemoize } from '@reduxjs/toolkit';
import { type DozaraDate, useToday } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import {
  Colors,
  DozaraText,
  dayKeys,
  monthOf,
  PageScroll,
  useDayPress,
  WeeksOfMonth,
} from 'app/kit';
import { getCompanyFormats, getSelectedCompanyOrThrow } from 'app/session/companies';
import { memo, useDeferredValue } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type PeriodAvailability, selfSchedulingSelectors } from '../state';
import { buildCalendarSections, getFullDays } from './buildCalendarSections';
import { SelfSchedulingCalendarDay } from './SelfSchedulingCalendarDay';
import type { SelfSchedulingCalendarSection, SelfSchedulingDailyData } from './types';

type SelfSchedulingCalendarProps = {
  /** Without it, every day may have room. */
  periodAvailabilityData?: PeriodAvailability;
  startDate: DozaraDate;
  endDate: DozaraDate;
  /** Without it, nobody knows what the person has: an empty day would read as free. */
  dailyScheduleAssignments?: SelfSchedulingDailyData;
  onPressDay: (day: DozaraDate, isAtCapacity: boolean) => void;
};

/** The months of a period, one below the other, and no day outside of it. */
export function SelfSchedulingCalendar({
  periodAvailabilityData: availability,
  startDate,
  endDate,
  dailyScheduleAssignments: dailyData,
  onPressDay,
}: SelfSchedulingCalendarProps) {
  const { EffectiveWeekDisplayType: week } = useAppSelector(getSelectedCompanyOrThrow);
  const pressDay = useDayPress((day) =>
    onPressDay(day, getFullDays(availability).has(day.formatAsYearMonthDay())),
  );
  const sections = sectionsOf(availability, startDate, endDate, week);
  return (
    <Months
      dailyData={dailyData}
      firstDay={startDate.formatAsYearMonthDay()}
      onPress={pressDay}
      sections={sections}
    />
  );
}

const sectionsOf = weakMapMemoize(buildCalendarSections);

type MonthsProps = {
  sections: readonly SelfSchedulingCalendarSection[];
  dailyData?: SelfSchedulingDailyData;
  firstDay: string;
  onPress: (dayKey: string) => void;
};

/** The page above them is drawn for many reasons, they only for what they show. */
const Months = memo(function Months({ sections, dailyData, firstDay, onPress }: MonthsProps) {
  const { timeFormat } = useAppSelector(getCompanyFormats);
  const calendars = useAppSelector(selfSchedulingSelectors.getPersonalCalendars);
  const today = useToday().formatAsYearMonthDay();
  const { height } = useWindowDimensions();
  const weeks = sections.reduce((sum, { data }) => sum + data.length, 0);
  const weeksInSight = Math.ceil((height - AROUND_MONTHS) / WEEK_HEIGHT);
  // Those that nobody can see yet don't keep the page from opening.
  const weeksDrawn = useDeferredValue(weeks, Math.min(weeks, weeksInSight));

  return (
    <PageScroll isWide bounces contentContainerStyle={styles.months} {...dayKeys()}>
      {takeWeeks(sections, weeksDrawn).map(({ title, data }) => (
        <View key={title.formatAsYearMonth()}>
          <DozaraText accessibilityRole="header" style={styles.title}>
            {title.formatAsFullMonth()}
          </DozaraText>
          <View style={{ height: data.length * WEEK_HEIGHT }}>
            <WeeksOfMonth
              month={monthOf(title)}
              renderDay={(day, isTabStop) =>
                day.shouldDisplay ? (
                  <SelfSchedulingCalendarDay
                    key={day.key}
                    calendars={calendars}
                    day={day}
                    entries={dailyData?.[day.key]}
                    isUnknown={!dailyData}
                    isTabStop={isTabStop}
                    isToday={day.key === today}
                    onPress={onPress}
                    timeFormat={timeFormat}
                  />
                ) : (
                  <View key={day.key} style={styles.noDay} />
                )
              }
              tabStops={[firstDay]}
              weekStyle={styles.week}
              weeks={data.map((row) => row.week)}
            />
          </View>
        </View>
      ))}
    </PageScroll>
  );
});

function takeWeeks(
  sections: readonly SelfSchedulingCalendarSection[],
  count: number,
): SelfSchedulingCalendarSection[] {
  let left = count;
  return sections.flatMap(({ title, data }) => {
    const taken = data.slice(0, Math.max(0, left));
    left -= taken.length;
    return taken.length > 0 ? { title, data: taken } : [];
  });
}

const WEEK_HEIGHT = 110;
/** At least so much of the screen is taken by headers and bars. */
const AROUND_MONTHS = 200;

const styles = StyleSheet.create({
  /** Messages lie over the foot of the page: the last days can be pulled out from under them. */
  months: { paddingBottom: 120, backgroundColor: Colors.White },
  title: { paddingHorizontal: 8, paddingVertical: 10, fontSize: 16, fontWeight: '700' },
  /** For the border of the last day, which the others share with their neighbours. */
  week: { paddingRight: 1 },
  noDay: { flex: 1, marginRight: -1, borderColor: Colors.Transparent, borderWidth: 1 },
});
