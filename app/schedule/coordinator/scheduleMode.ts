import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useLayoutEffect, useState } from 'react';
import { ScheduleService } from '../preferences/ScheduleService';
import { setHomeScheduleMode, setScheduleMode } from '../state/context';
import { getScheduleContextType, getScheduleMode } from '../state/contextSelectors';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';

/**
 * Puts the store on the person's own choice of list or month. False until it stands there: the schedule
 * would else be loaded twice, and the late choice undo what was pressed meanwhile.
 */
export function useDefaultScheduleMode(
  viewType: ScheduleViewType,
  scheduleFetchKey: string | undefined,
  isHomeModeOwn: boolean,
): boolean {
  const dispatch = useThunkDispatch();
  const isAlwaysMonth = viewType === ScheduleViewTypes.RequestAvailability;
  // Changing between staff and tasks leaves list and month alone.
  const owner = JSON.stringify([isAlwaysMonth, scheduleFetchKey, isHomeModeOwn]);
  const contextType = useAppSelector(getScheduleContextType);
  // Who comes back from an assignment's details finds the schedule as it was.
  const [adoptedFor, setAdoptedFor] = useState(() =>
    scheduleFetchKey !== undefined && contextType === scheduleFetchKey ? owner : undefined,
  );

  useLayoutEffect(
    function adoptDefaultMode() {
      if (adoptedFor === owner) return undefined;
      let isWanted = true;
      readDefaultMode(isAlwaysMonth, isHomeModeOwn).then((mode) => {
        if (!isWanted) return;
        dispatch(isHomeModeOwn ? setHomeScheduleMode(mode) : setScheduleMode(mode));
        setAdoptedFor(owner);
      });
      return () => {
        isWanted = false;
      };
    },
    [adoptedFor, owner, isAlwaysMonth, isHomeModeOwn, dispatch],
  );

  return adoptedFor === owner;
}

async function readDefaultMode(
  isAlwaysMonth: boolean,
  isHomeModeOwn: boolean,
): Promise<ScheduleModeType> {
  if (isAlwaysMonth) return ScheduleModeType.Month;
  // A damaged storage must not keep the schedule away.
  return ScheduleService.getDefaultScheduleMode(isHomeModeOwn).catch(() => ScheduleModeType.List);
}

/**
 * Every schedule opens in the mode that was chosen last; but Home in that of the settings, where it has a
 * layout of its own.
 */
export function storeDefaultScheduleMode(isHomeModeOwn: boolean): AppThunk {
  return (_, getState) => {
    if (isHomeModeOwn) return;
    ScheduleService.storeDefaultScheduleMode(getScheduleMode(getState())).catch(() => {});
  };
}
