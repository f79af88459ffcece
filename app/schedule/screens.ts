import { firstScreen, lazy, neverCaptured } from 'app/session/navigation/screens';
import { ScheduleViewDatePickerTabs } from './datePickers/ScheduleViewDatePickerTabs';
import { Home } from './home/Home';

export const homeScreens = {
  HomeHome: firstScreen(() => Home),
  // Home can show a view that is planned in periods.
  ScheduleViewDatePickerTabs,
};

export const schedulesScreens = {
  ScheduleHome: lazy(() => import('./schedulesTab/ScheduleListView'), 'ScheduleListView'),
  ScheduleView: lazy(() => import('./schedulesTab/ScheduleView'), 'ScheduleView'),
  ScheduleViewDatePickerTabs,
  ScheduleWebView: neverCaptured(
    lazy(() => import('./webView/ScheduleWebView'), 'ScheduleWebView'),
  ),
  ScheduleSelectTimeZone: lazy(
    () => import('./schedulesTab/ScheduleSelectTimeZone'),
    'ScheduleSelectTimeZone',
  ),
  ScheduleQuickLinkList: lazy(() => import('./schedulesTab/QuickLinkList'), 'QuickLinkList'),
};

/** Lent under the name of the stack: an entry, and what opens from there. */
export const locationScreens = {
  LocationListPage: lazy(() => import('./details/lists/LocationListPage'), 'LocationListPage'),
};
export const entryScreens = {
  ScheduleEntryDetails: lazy(
    () => import('./details/ScheduleEntryDetails'),
    'ScheduleEntryDetails',
  ),
  SendPage: lazy(() => import('./details/sendPage/SendPage'), 'SendPage'),
  ...locationScreens,
};

/** Lent under their own names. */
export const scheduleViewsScreens = {
  ScheduleViewsList: lazy(
    () => import('./details/lists/ScheduleViewsListPage'),
    'ScheduleViewsListPage',
  ),
};
export const scheduleSettingsScreens = {
  ScheduleSettings: lazy(() => import('./settings/ScheduleSettingsPage'), 'ScheduleSettingsPage'),
  ScheduleViewsPage: lazy(() => import('./settings/ScheduleViewsPage'), 'ScheduleViewsPage'),
};
