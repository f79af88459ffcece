import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useEffect } from 'react';
import {
  getSelectedKeys,
  type SelectedKeys,
  setSelectedKeys,
  type TimePunchClockInData,
} from '../state';
import { type Chosen, findChosen, keysOf } from './findChosen';

const NOTHING_OFFERED = {};

/** What the person chose on the pickers, or what there is before they have chosen. */
export function useChosen(
  offer: TimePunchClockInData = NOTHING_OFFERED,
  atFirst?: SelectedKeys,
): Chosen {
  const dispatch = useThunkDispatch();
  const selected = useAppSelector((state) => getSelectedKeys(state, 'clockIn'));
  const chosen = findChosen(offer, { ...atFirst, ...selected });
  const { selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey } = keysOf(chosen);
  const isOffered = offer !== NOTHING_OFFERED;
  useEffect(
    function markInPickers() {
      if (!isOffered) return;
      const keys = { selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey };
      dispatch(setSelectedKeys('clockIn', keys));
    },
    [isOffered, selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey, dispatch],
  );
  return chosen;
}
