import { comingDetails, comingPage } from 'app/session/navigation/screens';
import { ScheduleViewDatePickerTabs } from './calendar/ScheduleViewDatePickerTabs';
import { LocationListPage } from './details/lists/LocationListPage';
import { ScheduleViewsListPage } from './details/lists/ScheduleViewsListPage';
import { ScheduleEntryDetails } from './details/ScheduleEntryDetails';
import { SendPage } from './details/sendPage/SendPage';
import { Home } from './home/Home';
import { ScheduleSettingsPage } from './settings/ScheduleSettingsPage';

export const homeScreens = { HomeHome: Home };

export const schedulesScreens = {
  ScheduleHome: comingPage('Schedules', 'calendar'),
  ScheduleView: comingDetails('Schedules'),
  ScheduleViewDatePickerTabs,
  ScheduleWebView: comingDetails('Schedules'),
  ScheduleSelectTimeZone: comingDetails('Time Zone'),
  ScheduleQuickLinkList: comingDetails('Schedules'),
};

/** Lent under the name of the stack: an entry, and what opens from there. */
export const locationScreens = { LocationListPage };
export const entryScreens = { ScheduleEntryDetails, SendPage, ...locationScreens };

/** Lent under their own names. */
export const scheduleViewsScreens = { ScheduleViewsList: ScheduleViewsListPage };
export const scheduleSettingsScreens = {
  ScheduleSettings: ScheduleSettingsPage,
  ScheduleViewsPage: comingDetails('Schedule Views'),
};
