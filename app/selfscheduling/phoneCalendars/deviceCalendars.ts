import { DISCONNECT_CALENDAR_EVENT, eventEmitter } from 'app/foundation/appEvents';
import { DozaraDate, getNow } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import {
  CalendarPermission,
  getCalendarPermission,
  listPhoneCalendars,
  listPhoneEvents,
} from 'app/platform/calendars/phoneCalendars';
import { getLinkedStaffMember } from 'app/session/users';
import {
  type PersonalCalendarEvent,
  type PersonalCalendarSection,
  type SelfSchedulingPeriod,
  selfSchedulingActions,
  selfSchedulingSelectors,
} from '../state';
import { toSections } from './calendarSections';
import { projectCalendarEvent } from './projectCalendarEvent';
import { isAccessEnabled, keepAccess, keepCalendars, readKeptCalendars } from './staffEntries';

export interface CalendarAccess {
  permission: CalendarPermission;
  /** The staff member has connected the calendars. */
  isEnabled: boolean;
}

const ownKey: AppThunk<string | undefined> = (_dispatch, getState) =>
  getLinkedStaffMember(getState())?.StaffMemberKey;

export const readCalendarAccess = (): AppThunk<Promise<CalendarAccess>> => async (dispatch) => {
  const staffMemberKey = dispatch(ownKey);
  return {
    permission: await getCalendarPermission(),
    isEnabled: staffMemberKey !== undefined && (await isAccessEnabled(staffMemberKey)),
  };
};

export const isConnected = (access: CalendarAccess | undefined): boolean =>
  access?.permission === CalendarPermission.Granted && access.isEnabled;

/** Takes over what calendars the phone has now, if the person has connected them. */
export const checkForCalendarPermission =
  (): AppThunk<Promise<CalendarAccess>> => async (dispatch) => {
    const access = await dispatch(readCalendarAccess());
    // What can't be read leaves those that are there.
    if (isConnected(access)) await dispatch(setCalendars()).catch(() => {});
    return access;
  };

const setCalendars = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const staffMemberKey = dispatch(ownKey);
  if (staffMemberKey === undefined) return;
  const calendars = await listPhoneCalendars();
  const kept = await readKeptCalendars(staffMemberKey);
  // Meanwhile the person may have disconnected them, or gone to another company.
  const isStillConnected = await isAccessEnabled(staffMemberKey);
  if (!isStillConnected || dispatch(ownKey) !== staffMemberKey) return;

  const shown = selfSchedulingSelectors.getPersonalCalendars(getState());
  dispatch(selfSchedulingActions.setPersonalCalendars(toSections(calendars, shown ?? kept)));
};

/** Undefined where one account couldn't be read: half of what a person has planned would look like all of it. */
export async function fetchAllEvents(
  sections: readonly PersonalCalendarSection[],
  { startDate, endDate }: Pick<SelfSchedulingPeriod, 'startDate' | 'endDate'>,
): Promise<PersonalCalendarEvent[] | undefined> {
  const firstDay = new DozaraDate(startDate).startOf('day');
  const lastDay = new DozaraDate(endDate).startOf('day');
  // Midnight at the company, wherever the phone is.
  const { zone } = getNow();
  const [start, end] = [firstDay, lastDay.addDays(1)].map((day) =>
    new DozaraDate({ ...day, zone }).toDate(),
  ) as [Date, Date];
  const events: PersonalCalendarEvent[] = [];
  try {
    for (const { data } of sections) {
      const ids = data.map(({ id }) => id);
      for (const event of await listPhoneEvents(ids, start, end)) {
        events.push(...projectCalendarEvent(event, sections, { firstDay, lastDay }));
      }
    }
    return events;
  } catch {
    return undefined;
  }
}

/** What the person ticked or coloured: shown at once, and kept for them. */
export const changeCalendars =
  (sections: PersonalCalendarSection[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const staffMemberKey = dispatch(ownKey);
    if (staffMemberKey === undefined) return;
    dispatch(selfSchedulingActions.setPersonalCalendars(sections));
    await keepCalendars(staffMemberKey, sections);
  };

export const connectCalendars = (): AppThunk<Promise<CalendarAccess>> => async (dispatch) => {
  const staffMemberKey = dispatch(ownKey);
  if (staffMemberKey !== undefined) await keepAccess(staffMemberKey, true);
  return dispatch(checkForCalendarPermission());
};

export const disconnectCalendars = (): AppThunk<Promise<void>> => async (dispatch) => {
  const staffMemberKey = dispatch(ownKey);
  if (staffMemberKey !== undefined) {
    await keepAccess(staffMemberKey, false);
    await keepCalendars(staffMemberKey, undefined);
  }
  dispatch(selfSchedulingActions.setPersonalCalendars());
  dispatch(selfSchedulingActions.setSelectedPersonalCalendar());
  dispatch(selfSchedulingActions.setCalendarEvents());
  eventEmitter.emit(DISCONNECT_CALENDAR_EVENT);
};
