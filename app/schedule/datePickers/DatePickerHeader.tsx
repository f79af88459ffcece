import { getToday } from 'app/foundation/dates';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, ScheduleModeType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  DozaraText,
  ScheduleModePicker,
  ScheduleModeSelector,
  TaskLabel,
  type TaskLabelProps,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ScheduleDateUpdateSource,
  setSelectedScheduleDate,
  toggleHomeScheduleMode,
  toggleScheduleMode,
} from '../state/context';
import {
  getHomeTabScheduleMode,
  getScheduleMode,
  getScheduleViewType,
} from '../state/contextSelectors';
import {
  findCurrentSchedulePeriod,
  getCurrentSchedulePeriod,
  getIsSpecificDateContext,
  getSchedulePeriods,
  hasPeriodsOfView,
  setCurrentSchedulePeriod,
} from '../state/periods';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { getHorizontalViewDateMarkers } from '../state/weekStartHelpers';
import { CalendarModal } from './CalendarModal';
import { DateTitle, TodayButton } from './DateTitle';
import { monthTitle, periodTitle, weekTitle } from './scheduleTitle';
import { ViewTypeSelector, type ViewTypeSelectorProps } from './ViewTypeSelector';

type DatePickerHeaderProps = {
  viewTypeSelectOptions?: ViewTypeSelectorProps;
  /** A schedule view of the server, by whose periods the date is chosen. */
  isScheduleView?: boolean;
  scheduleViewKey?: string;
  /** Called after the store has switched between list and month. */
  onScheduleModePressed?: () => void;
  isHomeTab?: boolean;
  isMobileDefaultScheduleSettingsEnabled?: boolean;
  /** What is being asked for, while a request is made. */
  requestedTask?: TaskLabelProps['task'];
};

export const DATE_PICKER_HEADER_HEIGHT = 52;

/** Not drawn again for every letter of a search and every answer of the service. */
export const DatePickerHeader = memo(function DatePickerHeader({
  viewTypeSelectOptions,
  isScheduleView = false,
  scheduleViewKey,
  onScheduleModePressed,
  isHomeTab = false,
  isMobileDefaultScheduleSettingsEnabled = false,
  requestedTask,
}: DatePickerHeaderProps) {
  const dispatch = useThunkDispatch();
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { selectedDate, startOfWeek, endOfWeek } = useAppSelector(getHorizontalViewDateMarkers);
  const isTodayOffered = useIsOn(FeatureKey.MobileSnapToToday);
  const isRequesting =
    useAppSelector(getScheduleViewType) === ScheduleViewTypes.RequestAvailability;
  const hasOwnHomeMode = isHomeTab && isMobileDefaultScheduleSettingsEnabled;
  const scheduleMode = useAppSelector(hasOwnHomeMode ? getHomeTabScheduleMode : getScheduleMode);
  const { hasPeriods, browsedPeriod } = useSchedulePeriods(isScheduleView, scheduleViewKey);

  function toggleMode() {
    dispatch(hasOwnHomeMode ? toggleHomeScheduleMode() : toggleScheduleMode());
    onScheduleModePressed?.();
  }

  function chooseDate() {
    if (!hasPeriods) setIsCalendarOpen(true);
    else if (browsedPeriod) dispatch(navigate('ScheduleViewSchedulePeriodsList'));
    else dispatch(navigate('ScheduleViewDatePickerCalendar'));
  }

  const isWeekShown = scheduleMode === ScheduleModeType.List;
  const weekOrMonth = isWeekShown ? weekTitle(startOfWeek, endOfWeek) : monthTitle(selectedDate);
  const ModeControl = isTodayOffered ? ScheduleModePicker : ScheduleModeSelector;
  return (
    <View style={styles.header}>
      {isRequesting ? (
        requestedTask && <Requesting task={requestedTask} />
      ) : (
        <ModeControl onPressSelector={toggleMode} scheduleMode={scheduleMode} />
      )}
      {viewTypeSelectOptions && <ViewTypeSelector {...viewTypeSelectOptions} />}
      <View style={styles.dates}>
        <DateTitle
          isOutlined={isTodayOffered}
          onPress={chooseDate}
          title={browsedPeriod ? periodTitle(browsedPeriod, company) : weekOrMonth}
        />
        {isTodayOffered && (
          <TodayButton
            onPress={() =>
              dispatch(setSelectedScheduleDate(getToday(), ScheduleDateUpdateSource.SnapToToday))
            }
          />
        )}
      </View>
      <CalendarModal
        isVisible={isCalendarOpen}
        onSelectDay={(day) => {
          dispatch(setSelectedScheduleDate(day, ScheduleDateUpdateSource.DatePickerHeader));
          setIsCalendarOpen(false);
        }}
        onVisibilityChange={setIsCalendarOpen}
        selectedCompany={company}
        selectedDay={selectedDate.toDate()}
      />
    </View>
  );
});

function Requesting({ task }: { task: TaskLabelProps['task'] }) {
  return (
    <View style={styles.requesting}>
      <DozaraText>Requesting:</DozaraText>
      <TaskLabel task={task} />
    </View>
  );
}

/** Keeps the current period that of the selected date, and tells by which one the user browses. */
function useSchedulePeriods(isScheduleView: boolean, scheduleViewKey: string | undefined) {
  const dispatch = useThunkDispatch();
  const periods = useAppSelector(getSchedulePeriods);
  const currentPeriod = useAppSelector(getCurrentSchedulePeriod);
  const isDateChosen = useAppSelector(getIsSpecificDateContext);
  const { selectedDate } = useAppSelector(getHorizontalViewDateMarkers);
  const hasOwnPeriods = useAppSelector((state) => hasPeriodsOfView(state, scheduleViewKey));
  const hasPeriods = isScheduleView && hasOwnPeriods;

  useEffect(
    function followSelectedDate() {
      if (!hasPeriods) return;
      const period = findCurrentSchedulePeriod(selectedDate, periods);
      if (period?.key !== currentPeriod?.key) dispatch(setCurrentSchedulePeriod(period));
    },
    [hasPeriods, periods, selectedDate, currentPeriod?.key, dispatch],
  );

  return { hasPeriods, browsedPeriod: hasPeriods && !isDateChosen ? currentPeriod : undefined };
}

const styles = StyleSheet.create({
  header: {
    minHeight: DATE_PICKER_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 4,
    backgroundColor: Colors.White,
  },
  dates: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
  },
  requesting: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
