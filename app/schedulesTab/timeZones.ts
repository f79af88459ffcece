import { PromiseStateType } from 'app/foundation/sharedTypes';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import {
  fetchDefaultTimeZone,
  fetchQuickLinkTimeZones,
  SchedulePageContext,
  setDefaultTimeZone,
} from 'app/schedule';
import {
  getFetchQuickLinkTimeZonesState,
  getQuickLinkTimeZones,
  getSelectedTimeZone,
} from 'app/schedule/state';
import { navigate } from 'app/session/navigation';
import { useContext, useEffect, useState } from 'react';

export const selectTimeZone = (linkKey?: string) =>
  navigate('ScheduleSelectTimeZone', { params: { linkKey } });

/**
 * Loads the time zones that a link can be shown in, and the one that the person chose on this phone. False
 * until that one is known: the schedule would else be loaded twice.
 */
export function useTimeZones(linkKey: string | undefined): boolean {
  const dispatch = useThunkDispatch();
  const [loadedFor, setLoadedFor] = useState<string>();

  useEffect(
    function loadTimeZones() {
      if (!linkKey) return;
      // Without them the schedule shows all the same, in the zone chosen last.
      dispatch(fetchQuickLinkTimeZones(linkKey)).catch(() => {});
      const goOn = () => setLoadedFor(linkKey);
      dispatch(fetchDefaultTimeZone()).then(goOn, goOn);
    },
    [linkKey, dispatch],
  );
  return loadedFor === linkKey;
}

/** Each time the schedule comes into view: the zone chosen for one link may be unknown to the next. */
export function useTimeZoneCheck(linkKey: string | undefined): void {
  const dispatch = useThunkDispatch();
  const isInFront = useContext(SchedulePageContext)?.isInFront;
  const isLoaded = useAppSelector(getFetchQuickLinkTimeZonesState) === PromiseStateType.Fulfilled;

  useEffect(
    function checkOnceInView() {
      if (linkKey && isInFront && isLoaded) dispatch(checkTimeZone(linkKey));
    },
    [linkKey, isInFront, isLoaded, dispatch],
  );
}

const checkTimeZone =
  (linkKey: string): AppThunk =>
  (dispatch, getState) => {
    const zones = getQuickLinkTimeZones(getState());
    const selected = getSelectedTimeZone(getState());
    if (!selected || zones.length === 0) return;

    const known = zones.find(({ Id }) => Id === selected.Id);
    if (!known) {
      DismissibleAlert.alertCompat(
        'Time Zone',
        'Select a time zone to view accurate scheduling information',
        [{ text: 'Select Time Zone', onPress: () => dispatch(selectTimeZone(linkKey)) }],
      );
    } else if (known.Abbreviation !== selected.Abbreviation) {
      // Clocks have changed since.
      dispatch(setDefaultTimeZone(known)).catch(() => {});
    }
  };
