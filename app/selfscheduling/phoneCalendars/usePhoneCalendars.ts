/*
 * Loads the phone's calendars, fetches their events for the selected period, and reminds people to
 * import them. The steps meet in the state: a permission check is dispatched while there is no
 * list of calendars, and once a list and a period are there, the events are fetched, again after
 * each change of either. Effects that wait for an answer have a flag which their cleanup clears,
 * so late answers are dropped.
 */
import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { CalendarPermission, getCalendarPermission } from 'app/platform/calendars/phoneCalendars';
import { getCurrentUser, getLinkedStaffMember } from 'app/session/users';
import { useEffect } from 'react';
import {
  type PersonalCalendarSection,
  selfSchedulingActions,
  selfSchedulingSelectors,
} from '../state';
import { checkForCalendarPermission, fetchAllEvents } from './deviceCalendars';
import { closeSettingsHint, showSettingsHint } from './settingsHint';

/** For the month of a period: brings the person's own appointments into the state. */
export function usePhoneCalendars(): void {
  const dispatch = useThunkDispatch();
  const period = useAppSelector(selfSchedulingSelectors.getSelectedSelfSchedulingPeriod);
  const sections = useAppSelector(selfSchedulingSelectors.getPersonalCalendars);
  const staffMemberKey = useAppSelector(getLinkedStaffMember)?.StaffMemberKey;
  // A phone without calendars has an empty list: it isn't asked again for that.
  const areLoaded = sections !== undefined;

  useEffect(
    function loadCalendars() {
      // Nothing is checked before a staff member is linked. If the calendars are later set to
      // undefined, areLoaded turns false and the check runs again.
      if (staffMemberKey && !areLoaded) dispatch(checkForCalendarPermission());
    },
    [dispatch, staffMemberKey, areLoaded],
  );
  // Appointments are made in other apps.
  useEventListener(RESUME_COMPLETE_EVENT, () => dispatch(checkForCalendarPermission()));

  useEffect(
    function getCalendarEvents() {
      if (!period || !sections) return undefined;
      // Belongs to this run of the effect alone. If April is selected while March is still being
      // read, the cleanup clears the flag of March, and its events can't replace those of April.
      let isCurrent = true;
      dispatch(selfSchedulingActions.setEventsLoading(true));
      fetchAllEvents(sections, period).then((events) => {
        if (!isCurrent) return;
        dispatch(selfSchedulingActions.setCalendarEvents(events));
        dispatch(selfSchedulingActions.setEventsLoading(false));
        // An empty list is truthy, so a month without events isn't reported. With no calendar
        // checked nothing is missing from the screen either, and the toast is left out.
        if (!events && isAnyShown(sections)) tellUnreadable();
      });
      // React runs this before the next run of the effect, which sets the loading to true again.
      // After leaving the screen no run follows, and it stays false.
      return () => {
        isCurrent = false;
        dispatch(selfSchedulingActions.setEventsLoading(false));
      };
    },
    [dispatch, period, sections],
  );
  useImportReminder();
}

/**
 * A calendar without isChecked counts as not shown.
 */
const isAnyShown = (sections: readonly PersonalCalendarSection[]) =>
  sections.some(({ data }) => data.some(({ isChecked }) => isChecked));

/** Days would else look free. */
const tellUnreadable = () =>
  DozaraToast.show({
    id: 'phone-calendars-unreadable',
    title: 'Your personal calendars couldn’t be read.',
    description: 'The calendar shows no events of them.',
    colorScheme: ColorScheme.Danger,
  });

/** Once for everybody who uses the phone. */
function useImportReminder() {
  const dispatch = useThunkDispatch();
  const userKey = useAppSelector(getCurrentUser)?.UserKey;

  useEffect(
    function remindToImport() {
      if (!userKey) return undefined;
      let isCurrent = true;
      isReminderDue(userKey).then((isDue) => {
        // The key is stored only once the hint was shown. Whoever leaves before the answer comes
        // hasn't been reminded, and the reminder is still due next time.
        if (!isDue || !isCurrent) return;
        dispatch(showSettingsHint('Import your personal calendar to Dozara.'));
        return storeDataInLocalStorage(LocalStorageSections.SelfSchedulingUser, userKey);
      });
      return () => {
        isCurrent = false;
        closeSettingsHint();
      };
    },
    [dispatch, userKey],
  );
}

/**
 * Compares with the single key that is stored, that of the person reminded last. The permission is
 * looked up only if the keys differ.
 */
async function isReminderDue(userKey: string): Promise<boolean> {
  const lastReminded = await retrieveDataInLocalStorage(LocalStorageSections.SelfSchedulingUser);
  return lastReminded !== userKey && (await getCalendarPermission()) !== CalendarPermission.Granted;
}
