import type { DozaraDate } from 'app/foundation/dates';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  DozaraToast,
  HeldWhileSending,
  missingRows,
  NavigationOptions,
  Refreshing,
  WeekdayNames,
} from 'app/kit';
import { WeekDisplayTypeUserPreferenceToast } from 'app/schedule';
import { getStartDayOfWeekIndexForCompany } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { ArrowBackButton, push, type ScreenContext } from 'app/session/navigation';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAvailability, useOwnAssignments } from '../answers/periodAnswers';
import { useIsDrawn } from '../answers/useIsDrawn';
import { useRestWhenMoved } from '../answers/useRestWhenMoved';
import { CenteredConfirmSpinner } from '../claiming/CenteredConfirmSpinner';
import { claimAssignment } from '../claiming/claimAssignment';
import { HeaderMenuRightButtonsContainer } from '../header/HeaderMenuRightButtonsContainer';
import { PeriodTitle } from '../header/PeriodTitle';
import { usePhoneCalendars } from '../phoneCalendars/usePhoneCalendars';
import { SelfSchedulingType, selfSchedulingActions, selfSchedulingSelectors } from '../state';
import { CalendarRepeatedSkeleton } from './CalendarRepeatedSkeleton';
import { LoadFailures } from './LoadFailures';
import { SelfSchedulingQuickSelectRow } from './quickSelect/SelfSchedulingQuickSelectRow';
import { SelfSchedulingCalendar } from './SelfSchedulingCalendar';
import { useDailyData, usePeriodBounds } from './usePeriodDays';

const TITLE = 'Self Scheduling Calendar';

/** One period: what the person has, what is left, and a tap on a day to claim it. */
export function SelfSchedulingCalendarPage() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const choice = useAppSelector(selfSchedulingSelectors.getSelectedQuickSelectOption);
  const isClaiming = useAppSelector(selfSchedulingSelectors.getRunningClaim) !== undefined;
  const hasSkeletons = useIsOn(FeatureKey.ScheduleLoadingSkeleton);
  const availability = useAvailability();
  const own = useOwnAssignments();
  const { startDate, endDate } = usePeriodBounds();
  const { dailyData, missing } = useDailyData(own.currentData, startDate, endDate);
  const isDrawn = useIsDrawn();
  const areAssignmentsUnknown = own.isError && !own.currentData;
  // Both are told above the month, where one tap may claim a shift.
  useRestWhenMoved(areAssignmentsUnknown || missing > 0);

  useEffect(
    function forgetChoice() {
      return () => void dispatch(selfSchedulingActions.resetSelectedQuickSelectOption());
    },
    [dispatch],
  );

  function scheduleOnPress(day: DozaraDate, isAtCapacity: boolean) {
    DozaraToast.closeRead();
    if (!choice) {
      dispatch(selfSchedulingActions.setSelectAssignmentDay(day));
      dispatch(push('SelectAssignmentPage'));
      return;
    }
    const held = dailyData[day.formatAsYearMonthDay()] ?? [];
    const isHeld = held.some(
      (entry) =>
        entry.Type === SelfSchedulingType.DozaraEvent && entry.TaskKey === choice.task.taskKey,
    );
    if (!isAtCapacity && !isHeld) dispatch(claimAssignment(day, choice));
  }

  const isFirstLoad = !own.currentData && own.isFetching;
  const isOutlined =
    hasSkeletons &&
    availability.isFetching &&
    !availability.currentData &&
    (isFirstLoad || choice !== undefined);
  const isLoading = own.isFetching || availability.isFetching;
  const failures = <LoadFailures availability={availability} own={own} />;

  return (
    <View style={styles.page}>
      <WeekDisplayTypeUserPreferenceToast />
      {isDrawn && <PhoneCalendars />}
      <HeldWhileSending isSending={isClaiming}>
        <SelfSchedulingQuickSelectRow />
        <WeekdayNames
          isUpperCase
          startDayOfWeek={getStartDayOfWeekIndexForCompany(company)}
          style={styles.weekdays}
        />
        {areAssignmentsUnknown && failures}
        {missingRows(missing, 'assignment')}
        <View style={styles.month}>
          {!(isOutlined && isFirstLoad) && (
            <View aria-hidden={isOutlined} style={styles.month}>
              <SelfSchedulingCalendar
                dailyScheduleAssignments={areAssignmentsUnknown ? undefined : dailyData}
                endDate={endDate}
                onPressDay={scheduleOnPress}
                periodAvailabilityData={availability.currentData}
                startDate={startDate}
              />
            </View>
          )}
          {/* Later on it lies over the month, which keeps its place: another day would come under the finger. */}
          {isOutlined && (
            <View style={styles.outline}>
              <CalendarRepeatedSkeleton />
            </View>
          )}
          {isLoading && !isOutlined && !isClaiming && <Refreshing />}
        </View>
        {/* Above, it would push another day under a finger that claims. */}
        {!areAssignmentsUnknown && failures}
      </HeldWhileSending>
      {isClaiming && <CenteredConfirmSpinner label="Confirming..." />}
    </View>
  );
}

SelfSchedulingCalendarPage.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions(TITLE)(context),
  headerTitle: () => <PeriodTitle title={TITLE} />,
  headerLeft: () => <ArrowBackButton testProperty="SelfSchedulingCalendar:Back" />,
  headerRight: () => <HeaderMenuRightButtonsContainer />,
});

/** Draws nothing: brings the person's own appointments into the month. */
function PhoneCalendars() {
  usePhoneCalendars();
  return null;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  weekdays: { borderBottomColor: Colors.BorderColorGrey, borderBottomWidth: 1 },
  month: { flex: 1 },
  outline: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: Colors.White },
});
