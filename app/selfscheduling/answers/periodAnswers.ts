import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { selfschedulingApi } from '../api';
import { toTimeOfDay } from '../claiming/timeOfDay';
import { selfSchedulingSelectors } from '../state';
import { useInView } from './useInView';

const { endpoints } = selfschedulingApi;

/** What the selected period's pages show; while none is selected, nothing is asked. */
function usePeriod() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const period = useAppSelector(selfSchedulingSelectors.getSelectedSelfSchedulingPeriod);
  return period && { companyKey, schedulePeriodKey: period.key, period };
}

export const CALENDAR = ['SelfSchedulingCalendar', 'SelfSchedulingCalendarOnly'] as const;

/** Which days are at capacity: for the task of the quick selection, where there is one. */
export function useAvailability() {
  const of = usePeriod();
  const choice = useAppSelector(selfSchedulingSelectors.getSelectedQuickSelectOption);
  return useInView(
    endpoints.selfSchedulingListAvailability,
    of && {
      companyKey: of.companyKey,
      schedulePeriodKey: of.schedulePeriodKey,
      taskKey: choice?.task.taskKey,
      startTime: toTimeOfDay(choice?.startTime),
      endTime: toTimeOfDay(choice?.endTime),
    },
    { routes: CALENDAR, everyMs: 600_000 },
  );
}

/** What the person has in the period. */
export function useOwnAssignments() {
  const of = usePeriod();
  return useInView(
    endpoints.selfSchedulingFetchScheduleAssignments,
    of && { companyKey: of.companyKey, scheduleViewPeriodKey: of.schedulePeriodKey },
    { routes: CALENDAR },
  );
}

/** What one tap on a day could claim. */
export function useQuickSelectOptions() {
  const of = usePeriod();
  return useInView(
    endpoints.selfSchedulingListQuickSelectOptions,
    of && { companyKey: of.companyKey, schedulePeriodKey: of.schedulePeriodKey },
    { routes: CALENDAR },
  );
}

/** What is planned on the selected day, and what can be had. */
export function usePlannedAssignments() {
  const of = usePeriod();
  const day = useAppSelector(selfSchedulingSelectors.getSelectAssignmentDay);
  return useInView(
    endpoints.selfSchedulingListPlannedAssignments,
    of && {
      companyKey: of.companyKey,
      schedulePeriodKey: of.schedulePeriodKey,
      scheduleViewKey: of.period.scheduleViewKey,
      date: day.formatAsShortDate(),
    },
    { routes: ['SelectAssignmentPage'], everyMs: 10_000 },
  );
}

export function useStaffTargets() {
  const of = usePeriod();
  return useInView(
    endpoints.selfSchedulingFetchSelfSchedulingStaffTargets,
    of && { companyKey: of.companyKey, schedulePeriodKey: of.schedulePeriodKey },
    { routes: ['SelfSchedulingCalendarTargets'] },
  );
}
