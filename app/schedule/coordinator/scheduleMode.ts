import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { useContext, useLayoutEffect, useState } from 'react';
import { SchedulePageContext } from '../data/loading/keptSchedule';
import { ScheduleService } from '../preferences/ScheduleService';
import { setHomeScheduleMode, setScheduleMode } from '../state/context';
import { getScheduleMode } from '../state/contextSelectors';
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
  // Who comes back to the page finds the schedule as it was.
  const takenOnPage = useContext(SchedulePageContext)?.modeTakenFor;
  const [takenFor, setTakenFor] = useState(takenOnPage?.current);

  useLayoutEffect(
    function takeDefaultMode() {
      if (takenFor === owner) return undefined;
      let isWanted = true;
      readDefaultMode(isAlwaysMonth, isHomeModeOwn).then((mode) => {
        if (!isWanted) return;
        dispatch(isHomeModeOwn ? setHomeScheduleMode(mode) : setScheduleMode(mode));
        if (takenOnPage) takenOnPage.current = owner;
        setTakenFor(owner);
      });
      return () => {
        isWanted = false;
      };
    },
    [takenFor, takenOnPage, owner, isAlwaysMonth, isHomeModeOwn, dispatch],
  );

  return takenFor === owner;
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
