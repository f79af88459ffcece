import { AppConstants, EntryType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompany } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import type { ScheduleListItem } from './data/listItem';
import type { QuickLinkParams } from './data/scheduleData';
import { navigateToEncounterDetails } from './navigateToEncounterDetails';

/** The stacks that show schedules. Their pages for what an entry opens begin with these names. */
const STACKS = {
  Home: { navigationTitle: 'Home', navigationIcon: 'home' },
  Schedule: { navigationTitle: 'Schedules', navigationIcon: 'calendar' },
};

/**
 * Opens whatever stands in a schedule, in the stack that shows it; nothing for a shift that nobody has.
 * `entries` are those on screen, `link` is the quick link that they came by.
 */
export function openScheduleEntry(
  stack: keyof typeof STACKS,
  entry: ScheduleListItem,
  entries: readonly ScheduleListItem[],
  link: Partial<QuickLinkParams> = {},
): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    const { ScheduleKey, StaffMember, DailyCaseKey, EncounterKey, RoomAssignmentKey } = entry;
    const { linkKey, isOrganizationQuickLink = false, timeZoneId } = link;
    const companyKey = entry.CompanyKey;

    if (entry.ScheduleEntryType === EntryType.SwapMarketItem) {
      const params = { swapMarketItemKey: entry.SwapMarketItemKey };
      return dispatch(navigate('ScheduleSwapMarketDetails', { params }));
    }
    // A request carries its own key in the place of a shift's.
    if (entry.ScheduleEntryType === EntryType.Request) {
      const params = {
        showCredit: false,
        showActions: 'NONE',
        requestKey: entry.RequestKey,
        isOrganizationQuickLink,
        linkKey,
        companyKey,
      };
      return dispatch(navigate('ScheduleRequestDetails', { params }));
    }
    if (ScheduleKey) {
      if (!StaffMember || StaffMember.StaffMemberKey === AppConstants.EmptyGuid) return undefined;
      const params = {
        ...STACKS[stack],
        fromRoute: stack,
        date: entry.Date,
        originalDate: entry.OriginalDate,
        staffMemberKey: StaffMember.StaffMemberKey,
        taskKey: entry.Task.TaskKey,
        scheduleEntryKey: ScheduleKey,
        linkKey,
        isOrganizationQuickLink,
        timeZoneId: timeZoneId || undefined,
        parentTaskKey: entry.ParentTaskKey,
        parentStaffMemberKey: findParentStaff(entry, entries),
        listedTimes: [entry.StartDateTimeLocal, entry.EndDateTimeLocal],
        companyKey,
      };
      return dispatch(navigate(`${stack}ScheduleEntryDetails`, { params }));
    }
    if (DailyCaseKey) {
      const isOwn = companyKey === getSelectedCompany(getState())?.CompanyKey;
      const params = {
        ...STACKS[stack],
        dailyCaseKey: DailyCaseKey,
        companyKey,
        // Another company's case opens only by the link that shows it. By a link, patients are never unlocked.
        linkKey: isOwn ? undefined : entry.QuickLinkKey || linkKey,
      };
      return dispatch(navigate(`${stack}DailyCaseDetails`, { params }));
    }
    if (EncounterKey || RoomAssignmentKey) {
      const params = {
        ...STACKS[stack],
        encounterKey: EncounterKey,
        roomAssignmentKey: RoomAssignmentKey,
        dailyConfigurationKey: entry.DailyConfigurationKey,
        isOrganizationQuickLink: entry.IsOrganizationQuickLink ?? isOrganizationQuickLink,
        date: entry.Date,
        quickLinkKey: entry.QuickLinkKey,
        // A schedule of many people leads from case to case of one.
        ...(stack === 'Schedule' && {
          encounterStaffMemberKey: StaffMember?.StaffMemberKey,
          companyKey,
        }),
      };
      return dispatch(navigateToEncounterDetails(stack, { params }, entries));
    }
    return undefined;
  };
}

/** Who has the task that this one belongs to, on the same day. */
function findParentStaff(
  { ParentTaskKey, Date: day }: ScheduleListItem,
  entries: readonly ScheduleListItem[],
): string | undefined {
  if (!ParentTaskKey) return undefined;
  const parent = entries.find(
    ({ Task, Date: date }) => Task.TaskKey === ParentTaskKey && date === day,
  );
  return parent?.StaffMember?.StaffMemberKey;
}
