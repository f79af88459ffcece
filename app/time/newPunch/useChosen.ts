import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useEffect } from 'react';
import {
  getSelectedKeys,
  type SelectedKeys,
  setSelectedKeys,
  type TimePunchClockInData,
} from '../state';
import { type Chosen, findChosen, keysOf } from './findChosen';

const NOTHING: Chosen = {};

/** What the person chose on the pickers, or what there is before they have chosen. */
export function useChosen(offer: TimePunchClockInData | undefined, atFirst?: SelectedKeys): Chosen {
  const dispatch = useThunkDispatch();
  const selected = useAppSelector((state) => getSelectedKeys(state, 'clockIn'));
  const chosen = offer ? findChosen(offer, { ...atFirst, ...selected }) : NOTHING;
  const { selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey } = keysOf(chosen);
  const isOffered = offer !== undefined;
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
