import { useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import { ScheduleViewTypes } from '../state/scheduleViews';
import type { FilledListProps } from './listProps';
import { profiled, ScheduleEntryListProfilingTags } from './profilingTags';
import { calculateWidestTimeEntry, getAvailableWidth } from './rows/entryLayout';
import type { ScheduleEntryListItemProps } from './rows/ScheduleEntryListItem';

/** What all rows share. Rows are drawn anew when it is another object. */
export type RowLook = Omit<ScheduleEntryListItemProps, 'entry'>;

export function useRowLook(props: FilledListProps): RowLook {
  const { scheduleEntries, viewType, isHideNoCreditEnabled, isOrganizationQuickLink } = props;
  const { width } = useWindowDimensions();
  const onPressScheduleEntry = useSteadyPress(props.onPressScheduleEntry);
  const timeFormat = props.selectedCompany.TimeFormat ?? undefined;
  const staffDisplayFormat = isOrganizationQuickLink ? props.staffDisplayFormat : undefined;
  // Rows tell which way each shift goes.
  const isAvailableShiftsSchedule = viewType === ScheduleViewTypes.SwapMarket;

  const widestTimeEntry = useMemo(
    () =>
      profiled(ScheduleEntryListProfilingTags.CalculateWidestTimeEntry, () =>
        calculateWidestTimeEntry(scheduleEntries),
      ),
    [scheduleEntries],
  );

  return useMemo(
    () => ({
      timeFormat,
      viewType,
      staffDisplayFormat,
      isAvailableShiftsSchedule,
      isHideNoCreditEnabled,
      widestTimeEntry,
      availableWidth: getAvailableWidth(width, widestTimeEntry),
      onPressScheduleEntry,
    }),
    [
      timeFormat,
      viewType,
      staffDisplayFormat,
      isAvailableShiftsSchedule,
      isHideNoCreditEnabled,
      widestTimeEntry,
      width,
      onPressScheduleEntry,
    ],
  );
}

function useSteadyPress(onPress: (entry: ScheduleListItem) => void) {
  const latest = useRef(onPress);
  useLayoutEffect(function takeLatest() {
    latest.current = onPress;
  });
  return useCallback((entry: ScheduleListItem) => latest.current(entry), []);
}
