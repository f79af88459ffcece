import { useThunkDispatch } from 'app/foundation/state';
import { NavigableTabBarTop } from 'app/kit';
import { navigate } from 'app/session/navigation';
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

type BarProps = Pick<ComponentProps<typeof NavigableTabBarTop>, 'state'>;

export function ScheduleViewDatePickerTabBar({ state }: BarProps) {
  const dispatch = useThunkDispatch();
  return (
    <NavigableTabBarTop
      onChangeTab={({ routeName }) =>
        dispatch(navigate(routeName as (typeof TABS)[number]['routeName']))
      }
      state={state}
      tabs={TABS}
    />
  );
}
