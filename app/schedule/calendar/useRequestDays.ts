/*
 * Ties the rules of `requestDays` to React state. The selection lives here; the map of
 * availability and the set of picked days are derived from it and the props. `pickDay` runs a
 * press through the rules, stores the result and tells the owner.
 */
import type { DozaraDate } from 'app/foundation/dates';
import type { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import { useMemo, useState } from 'react';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';
import {
  buildRequestAvailabilityData,
  getPickedDays,
  getSelectedDatesOrRanges,
  type RequestAvailabilityItem,
  type RequestCalendarState,
  type RequestSelection,
  setPersistingDatesOrRanges,
} from './requestDays';

export type RequestDaysProps = {
  requestAvailability?: readonly RequestAvailabilityItem[];
  /** The user may ask for days that the rules block. */
  isBypassRequestRulesEnabled?: boolean;
  requestingType?: RequestConfigurationTaskDateSelectionType;
  /** What was selected before. */
  calendarData?: RequestCalendarState;
  onRequestAvailabilitySelectionChange?: (selection: RequestSelection) => void;
};

/**
 * One shared array, so that the memo below doesn't rebuild the map at each render when no items
 * are given.
 */
const NO_ITEMS: readonly RequestAvailabilityItem[] = [];

/** While a request is made, the calendar shows which days can be asked for, and keeps the selection. */
export function useRequestDays(
  viewType: ScheduleViewType,
  {
    requestAvailability = NO_ITEMS,
    isBypassRequestRulesEnabled = false,
    requestingType,
    calendarData = {},
    onRequestAvailabilitySelectionChange,
  }: RequestDaysProps,
) {
  // Read at the first render only: later changes of `calendarData` or `requestingType` leave the
  // selection as it is.
  const [selection, setSelection] = useState(() =>
    setPersistingDatesOrRanges(calendarData, requestingType),
  );
  const availability = useMemo(
    () => buildRequestAvailabilityData(requestAvailability, viewType),
    [requestAvailability, viewType],
  );
  // Depends on the availability too, since new items can change which days of a range are drawn.
  const pickedDays = useMemo(
    () => getPickedDays(selection, availability, isBypassRequestRulesEnabled),
    [selection, availability, isBypassRequestRulesEnabled],
  );

  function pickDay(day: DozaraDate) {
    if (viewType !== ScheduleViewTypes.RequestAvailability) return;
    const next = getSelectedDatesOrRanges(
      day,
      availability,
      isBypassRequestRulesEnabled,
      requestingType,
      selection,
    );
    // A refused press keeps the old selection and the owner hears nothing.
    if (!next) return;
    setSelection(next);
    // Passes `next`, because `selection` still holds the old value until the next render.
    onRequestAvailabilitySelectionChange?.(next);
  }

  return { availability, pickedDays, pickDay };
}
