import { ScreenTabBar } from 'app/session/navigation';
import { lazy, tabs } from 'app/session/navigation/screens';
import type { ComponentProps } from 'react';

const TABS = [
  { routeName: 'ScheduleViewSchedulePeriodsList', title: 'Schedule Periods' },
  { routeName: 'ScheduleViewDatePickerCalendar', title: 'Specific Date' },
] as const;

/** Where a schedule view with periods is taken to another period or day. */
export const ScheduleViewDatePickerTabs = tabs(
  {
    ScheduleViewSchedulePeriodsList: lazy(
      () => import('./SchedulePeriodsList'),
      'SchedulePeriodsList',
    ),
    ScheduleViewDatePickerCalendar: lazy(
      () => import('./DatePickerCalendar'),
      'DatePickerCalendar',
    ),
  },
  { tabBar: ScheduleViewDatePickerTabBar },
);

function ScheduleViewDatePickerTabBar({
  state,
}: Pick<ComponentProps<typeof ScreenTabBar>, 'state'>) {
  return <ScreenTabBar state={state} tabs={TABS} />;
}
