import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import type { RouteParams } from 'app/session/place';
import { pick } from 'es-toolkit/object';
import type { ScheduleListItem } from './data/listItem';

type EncounterParams = RouteParams['HomeEncounterDetails'];

/** Opens a case with the others of its day, of the same staff member where one is named. */
export function navigateToEncounterDetails(
  prefix: 'Home' | 'Schedule',
  { params }: { params?: EncounterParams },
  entries: readonly ScheduleListItem[] = [],
): AppThunk<Promise<unknown>> {
  return async (dispatch) => {
    const relatedEncountersFetchParams = relatedEncounters(entries, params);
    const target = `${prefix}EncounterDetails` as const;
    return dispatch(navigate(target, { params: { relatedEncountersFetchParams, ...params } }));
  };
}

const isEncounter = (
  entry: ScheduleListItem,
): entry is ScheduleListItem & { EncounterKey: string } => Boolean(entry.EncounterKey);
const isRoomAssignment = (
  entry: ScheduleListItem,
): entry is ScheduleListItem & { RoomAssignmentKey: string } => Boolean(entry.RoomAssignmentKey);

/** Encounters in the order of the day, then room assignments as the schedule lists them. */
function relatedEncounters(
  schedule: readonly ScheduleListItem[],
  { date, encounterStaffMemberKey }: EncounterParams = {},
) {
  const ofTheDay = schedule.filter(
    ({ Date: day, StaffMember: staff }) =>
      day === date &&
      (!encounterStaffMemberKey || staff?.StaffMemberKey === encounterStaffMemberKey),
  );
  const start = (entry: ScheduleListItem) => entry.StartDateTimeLocal ?? '';
  const encounters = ofTheDay
    .filter((entry) => entry.StartDateTimeLocal)
    .filter(isEncounter)
    .sort((a, b) => (start(a) < start(b) ? -1 : Number(start(a) > start(b))));
  return [
    ...encounters.map((entry) =>
      pick(entry, [
        'EncounterKey',
        'CompanyKey',
        'Date',
        'DailyConfigurationKey',
        'QuickLinkKey',
        'IsOrganizationQuickLink',
      ]),
    ),
    ...ofTheDay
      .filter(isRoomAssignment)
      .map((entry) =>
        pick(entry, ['CompanyKey', 'Date', 'DailyConfigurationKey', 'RoomAssignmentKey']),
      ),
  ];
}
