/*
 * Two thunks that prepare what a screen needs and then navigate to it. For a case, the schedule is
 * narrowed to the entries of one day, sorted and cut down to their keys, which travel as route
 * params. For a schedule, the view type is chosen first and put into the store, and only then does
 * the navigation start, so the screen finds the right order when it mounts.
 */
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import { getUserAuthInfo, isFeatureEnabled } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate, type RouteOptions } from 'app/session/navigation';
import { pick } from 'es-toolkit/object';
import type { ScheduleListItem } from './data/listItem';
import { ScheduleService } from './preferences/ScheduleService';
import { setSelectedScheduleViewType } from './state/context';
import { type ScheduleViewType, ScheduleViewTypes, type ViewData } from './state/scheduleViews';

interface EncounterParams {
  date?: string;
  encounterStaffMemberKey?: string;
}

/** Opens a case with the others of its day, of the same staff member where one is named. */
export function navigateToEncounterDetails(
  prefix: 'Home' | 'Schedule',
  { params }: RouteOptions & { params?: EncounterParams },
  entries?: readonly ScheduleListItem[],
): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    // An empty list that is passed in counts as given; only a missing one falls back to the
    // schedule in the store.
    const schedule = entries ?? getState().schedules.appState.schedule ?? [];
    const relatedEncountersFetchParams = relatedEncounters(schedule, params);
    const target = `${prefix}EncounterDetails` as const;
    return dispatch(navigate(target, { params: { relatedEncountersFetchParams, ...params } }));
  };
}

/** Encounters in the order of the day, then room assignments as the schedule lists them. */
function relatedEncounters(
  schedule: readonly ScheduleListItem[],
  { date, encounterStaffMemberKey }: EncounterParams = {},
) {
  // An empty or missing staff key lets everybody's entries through. Without params the date is
  // undefined, which matches only entries that have no Date.
  const ofTheDay = schedule.filter(
    ({ Date: day, StaffMember: staff }) =>
      day === date &&
      (!encounterStaffMemberKey || staff?.StaffMemberKey === encounterStaffMemberKey),
  );
  const start = (entry: ScheduleListItem) => entry.StartDateTimeLocal ?? '';
  // Times of one format sort correctly as text: '2026-03-08T07:30:00' comes before
  // '2026-03-08T13:00:00'. The filter has made a new array, so sorting in place leaves the store's
  // schedule alone.
  const encounters = ofTheDay
    .filter((entry) => entry.EncounterKey && entry.StartDateTimeLocal)
    .sort((a, b) => (start(a) < start(b) ? -1 : Number(start(a) > start(b))));
  return [
    ...encounters.map((entry) =>
      pick(entry, [
        'EncounterKey',
        'Date',
        'DailyConfigurationKey',
        'QuickLinkKey',
        'IsOrganizationQuickLink',
      ]),
    ),
    ...ofTheDay
      .filter((entry) => entry.RoomAssignmentKey)
      .map((entry) => pick(entry, ['Date', 'DailyConfigurationKey', 'RoomAssignmentKey'])),
  ];
}

/** Opens a schedule ordered as the person looked at it last. */
export function navigateToSchedule(viewData: ViewData): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    const viewType = await chooseViewType(getState(), viewData);
    dispatch(setSelectedScheduleViewType(viewType));
    return dispatch(navigate('ScheduleView', { params: { viewData } }));
  };
}

async function chooseViewType(state: RootState, view: ViewData): Promise<ScheduleViewType> {
  const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(state);
  const email = getUserAuthInfo(state)?.email;
  const isChosenByPerson = isFeatureEnabled(state, FeatureKey.NewMobileScheduleViewBySelector);
  // With the feature on, the first supported type is the standard; with it off, the type of the
  // view itself. ByTask stands in when that is missing.
  const ownType = isChosenByPerson ? view.supportedViewTypes?.[0] : view.viewType;
  const standard = ownType ?? ScheduleViewTypes.ByTask;
  // There is no stored choice to look up without an email. A schedule view then keeps its own type
  // even where the feature would prefer the first supported one.
  if (!email) return (view.isScheduleView && view.viewType) || standard;

  const { getUsersLastUsedScheduleViewBy: readLast } = ScheduleService;
  // A damaged storage must not keep the schedule away.
  const last = await readLast(email, companyKey, view.key ?? '').catch(() => undefined);
  // A stored type counts only while the view still supports it.
  return last && view.supportedViewTypes?.includes(last) ? last : standard;
}
