/*
 * Keeps the latest answer about calendar access in local state, and reads it again when the page
 * is drawn, when the staff member or the calendars change, after a disconnect and on return to the
 * app. Callers also get setAccess, to put in an answer that they already have.
 */
import {
  DISCONNECT_CALENDAR_EVENT,
  RESUME_COMPLETE_EVENT,
  useEventListener,
} from 'app/foundation/appEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getLinkedStaffMember } from 'app/session/users';
import { useCallback, useEffect, useState } from 'react';
import { useIsDrawn } from '../answers/useIsDrawn';
import { selfSchedulingSelectors } from '../state';
import { type CalendarAccess, isConnected, readCalendarAccess } from './deviceCalendars';

/** Whether the phone's calendars stand beside the shifts. The phone's own settings may change it at any time. */
export function usePhoneCalendarAccess() {
  const dispatch = useThunkDispatch();
  const staffMemberKey = useAppSelector(getLinkedStaffMember)?.StaffMemberKey;
  const calendars = useAppSelector(selfSchedulingSelectors.getPersonalCalendars);
  const [access, setAccess] = useState<CalendarAccess>();

  // A read that fails is ignored: the access known before stays, or undefined if there was none.
  const readAgain = useCallback(() => {
    dispatch(readCalendarAccess()).then(setAccess, () => {});
  }, [dispatch]);

  const isDrawn = useIsDrawn();
  // The staff member and the calendars aren't used inside. They are listed so that a change of
  // either starts another read.
  useEffect(
    function read() {
      if (isDrawn) readAgain();
    },
    [isDrawn, readAgain, staffMemberKey, calendars],
  );
  useEventListener(DISCONNECT_CALENDAR_EVENT, readAgain);
  useEventListener(RESUME_COMPLETE_EVENT, readAgain);

  return { access, setAccess, isConnected: isConnected(access) };
}
