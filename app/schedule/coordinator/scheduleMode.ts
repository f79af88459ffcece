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
  const owner = JSON.stringify([viewType, scheduleFetchKey, isHomeModeOwn]);
  const contextType = useAppSelector(getScheduleContextType);
  // Who comes back from an assignment's details finds the schedule as it was.
  const [adoptedFor, setAdoptedFor] = useState(() =>
    scheduleFetchKey !== undefined && contextType === scheduleFetchKey ? owner : undefined,
  );

  useLayoutEffect(
    function adoptDefaultMode() {
      if (adoptedFor === owner) return undefined;
      let isWanted = true;
      readDefaultMode(viewType, isHomeModeOwn).then((mode) => {
        if (!isWanted) return;
        dispatch(isHomeModeOwn ? setHomeScheduleMode(mode) : setScheduleMode(mode));
        setAdoptedFor(owner);
      });
      return () => {
        isWanted = false;
      };
    },
    [adoptedFor, owner, viewType, isHomeModeOwn, dispatch],
  );

  return adoptedFor === owner;
}

async function readDefaultMode(
  viewType: ScheduleViewType,
  isHomeModeOwn: boolean,
): Promise<ScheduleModeType> {
  if (viewType === ScheduleViewTypes.RequestAvailability) return ScheduleModeType.Month;
  // A damaged storage must not keep the schedule away.
  return ScheduleService.getDefaultScheduleMode(isHomeModeOwn).catch(() => ScheduleModeType.List);
}

/** The mode now shown is the one that schedules open in from now on. */
export function storeDefaultScheduleMode(): AppThunk {
  return (_, getState) => {
    ScheduleService.storeDefaultScheduleMode(getScheduleMode(getState())).catch(() => {});
  };
}
