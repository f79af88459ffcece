import { AppConstants, EntryType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import type { ScheduleListItem } from './data/listItem';
import type { QuickLinkParams } from './data/scheduleData';
import { navigateToEncounterDetails } from './scheduleMoves';

const OPENED_FROM = { navigationTitle: 'Home', navigationIcon: 'home' };

/** Opens the details of whatever stands in Home's schedule; nothing for a shift that nobody has. */
export function openScheduleEntry(
  entry: ScheduleListItem,
  entries: readonly ScheduleListItem[],
  { linkKey, isOrganizationQuickLink = false }: Partial<QuickLinkParams> = {},
): AppThunk<Promise<unknown>> {
  return async (dispatch) => {
    const { ScheduleKey, StaffMember, DailyCaseKey, EncounterKey, RoomAssignmentKey } = entry;

    // A request carries its own key in the place of a shift's.
    if (entry.ScheduleEntryType === EntryType.Request) {
      const params = {
        showCredit: false,
        showActions: 'NONE',
        requestKey: entry.RequestKey,
        isOrganizationQuickLink,
        linkKey,
        companyKey: entry.CompanyKey,
      };
      return dispatch(navigate('ScheduleRequestDetails', { params }));
    }
    if (ScheduleKey) {
      if (!StaffMember || StaffMember.StaffMemberKey === AppConstants.EmptyGuid) return undefined;
      const params = {
        ...OPENED_FROM,
        fromRoute: 'Home',
        date: entry.Date,
        staffMemberKey: StaffMember.StaffMemberKey,
        taskKey: entry.Task.TaskKey,
        scheduleEntryKey: ScheduleKey,
        linkKey,
        isOrganizationQuickLink,
      };
      return dispatch(navigate('HomeScheduleEntryDetails', { params }));
    }
    if (DailyCaseKey) {
      const params = { ...OPENED_FROM, dailyCaseKey: DailyCaseKey, companyKey: entry.CompanyKey };
      return dispatch(navigate('HomeDailyCaseDetails', { params }));
    }
    if (EncounterKey || RoomAssignmentKey) {
      const params = {
        ...OPENED_FROM,
        encounterKey: EncounterKey,
        roomAssignmentKey: RoomAssignmentKey,
        dailyConfigurationKey: entry.DailyConfigurationKey,
        isOrganizationQuickLink: entry.IsOrganizationQuickLink ?? isOrganizationQuickLink,
        date: entry.Date,
        quickLinkKey: entry.QuickLinkKey,
      };
      return dispatch(navigateToEncounterDetails('Home', { params }, [...entries]));
    }
    return undefined;
  };
}
