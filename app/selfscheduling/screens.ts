import { tabs } from 'app/session/navigation/screens';
import { SelfSchedulingCalendar } from './month/screens';
import {
  periodBar,
  periodListBar,
  periodListTabs,
  periodScreens,
  SelfSchedulingCalendarTargets,
} from './periods/screens';
import { calendarAccountScreens, DisplayPersonalCalendarsPage } from './phoneCalendars/screens';

export { calendarSettingsScreens, calendarSyncScreens } from './phoneCalendars/screens';

/** Wherever something says that a period is open: "Back" leads there again. */
export const selfSchedulingScreens = {
  SelfSchedulingTabs: tabs(periodListTabs, periodListBar),
  SelfSchedulingCalendarTabs: tabs(
    { SelfSchedulingCalendar, SelfSchedulingCalendarTargets },
    periodBar,
  ),
  SelfSchedulingCalendarOnly: SelfSchedulingCalendar,
  ...periodScreens,
  DisplayPersonalCalendarsPage,
  ...calendarAccountScreens,
};
