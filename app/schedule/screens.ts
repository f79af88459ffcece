import { lazy } from 'app/session/navigation/screens';
import { ScheduleViewDatePickerTabs } from './datePickers/ScheduleViewDatePickerTabs';

/** Wherever a view can be shown that is planned in periods. */
export const periodScreens = { ScheduleViewDatePickerTabs };

/** Lent under the name of the stack. */
export const locationScreens = {
  LocationListPage: lazy(() => import('./details/lists/LocationListPage'), 'LocationListPage'),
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
