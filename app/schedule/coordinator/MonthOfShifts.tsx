import type { DozaraDate } from 'app/foundation/dates';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, ScheduleModeType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, HeardText, Refreshing } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { ScheduleCalendar } from '../calendar';
import type { ScheduleListItem } from '../data/listItem';
import { RefreshFailed } from '../list/LoadFailed';
import {
  ScheduleDateUpdateSource,
  setHomeScheduleMode,
  setScheduleMode,
  setSelectedScheduleDate,
} from '../state/context';
import { getScheduleContextDate } from '../state/contextSelectors';
import { getScheduleSearchText } from '../state/search';
import type { ShiftsProps } from './ListOfShifts';

const NO_DAYS = new Set<string>();

/** A month at a glance; a day pressed opens in the list. */
export function MonthOfShifts({
  schedule,
  viewType,
  isHomeModeOwn,
  renderContentHeader,
}: ShiftsProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const hasSkeletons = useIsOn(FeatureKey.ScheduleLoadingSkeleton);
  const { content } = schedule;
  const {
    days = NO_DAYS,
    incompleteDays = NO_DAYS,
    loadedAt,
  } = content.status === 'filled' ? content : {};
  const failure = content.status === 'loading' ? undefined : content.failure;

  const isOutlined = hasSkeletons && content.status === 'loading';

  function openDay(day: DozaraDate) {
    dispatch((isHomeModeOwn ? setHomeScheduleMode : setScheduleMode)(ScheduleModeType.List));
    dispatch(setSelectedScheduleDate(day, ScheduleDateUpdateSource.CalendarViewTap));
  }

  return (
    <>
      {renderContentHeader?.()}
      {failure && <RefreshFailed company={company} failure={failure} loadedAt={loadedAt} />}
      <View style={styles.month}>
        <ScheduleCalendar
          highlightedDay={useAppSelector(getScheduleContextDate)}
          incompleteDays={incompleteDays}
          isRefreshing={schedule.isRefreshing}
          isScheduleLoadingSkeletonEnabled={hasSkeletons}
          loadedDays={days}
          onChangeMonth={schedule.shiftDateContextFromCalendarView}
          onSelectDate={openDay}
          onStill={schedule.loadMonthAhead}
          scheduleEntries={schedule.scheduleEntries}
          selectedCompany={company}
          viewType={viewType}
        />
        {schedule.isRefreshing && !isOutlined && <Refreshing />}
        {!schedule.isRefreshing && !failure && <NothingFound entries={schedule.scheduleEntries} />}
      </View>
    </>
  );
}

/** Lies over the month, which would look free. */
function NothingFound({ entries }: { entries: readonly ScheduleListItem[] }) {
  const searchText = useAppSelector(getScheduleSearchText);
  const month = useAppSelector(getScheduleContextDate);
  const isOfMonth = (entry: ScheduleListItem) => entry.Date.startsWith(month.formatAsYearMonth());
  if (!searchText || entries.some(isOfMonth)) return null;
  return (
    <View pointerEvents="none" style={styles.overMonth}>
      <HeardText kind="state" style={styles.nothingFound}>
        {`No Matches in ${month.formatAsFullMonth()}`}
      </HeardText>
    </View>
  );
}

const styles = StyleSheet.create({
  month: { flex: 1 },
  overMonth: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: 44 },
  nothingFound: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: Colors.White,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.28)',
    fontSize: 16,
  },
});
