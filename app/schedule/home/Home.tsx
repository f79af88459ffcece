import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { Log } from 'app/foundation/log';
import { type RootState, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { AccessibleTitle, Colors, NavigationOptions } from 'app/kit';
import { isScheduledUser } from 'app/session/navItems';
import {
  EnhancedNavAction,
  navigationSelectors,
  type ScreenContext,
  type ScreenOptions,
  useNavEvents,
} from 'app/session/navigation';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { ScheduleViewCoordinator } from '../coordinator/ScheduleViewCoordinator';
import { KeptSchedule } from '../data/keptSchedule';
import type { ScheduleState } from '../data/scheduleReducer';
import { openScheduleEntry } from '../openScheduleEntry';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { toggleScheduleSearchVisible } from '../state/search';
import { HeaderRightButtons, SEARCH_ACTION } from './HeaderRightButtons';

/** When the signed-in person works. */
export function Home() {
  const dispatch = useThunkDispatch();
  const isInView = useIsInView();
  const schedule = useRef<ScheduleState>(undefined);
  const hasOwnShifts = useAppSelector(isScheduledUser);

  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) eventEmitter.emit(REFRESH_SCHEDULE_EVENT);
      else if (name === SEARCH_ACTION) dispatch(toggleScheduleSearchVisible());
      else {
        const error = new Error(`Unrecognized navigationButtonAction event: ${name}`);
        Log.warn(error, { logTag: 'Home' });
      }
    },
  });

  return (
    <View style={styles.screen}>
      <KeptSchedule.Provider value={schedule}>
        {isInView && (
          <ScheduleViewCoordinator
            isHideUserPreferenceToast={!hasOwnShifts}
            onPressScheduleEntry={(entry, entries) => dispatch(openScheduleEntry(entry, entries))}
            scheduleFetchKey="home-1"
            viewType={ScheduleViewTypes.CurrentUser}
          />
        )}
      </KeptSchedule.Provider>
    </View>
  );
}

Home.navigationOptions = (context: ScreenContext): ScreenOptions => ({
  ...NavigationOptions('Home', 'home')(context),
  headerTitle: () => <AccessibleTitle testProperty="Header:Home" title="Home" />,
  headerRight: () => <HeaderRightButtons />,
});

/** How long a phone takes to slide a page over Home; in the browser it is there at once. */
const SLIDE_MS = Platform.OS === 'web' ? 0 : 500;

/** A covered schedule isn't kept up to date; but it must not vanish while the page above still slides in. */
function useIsInView(): boolean {
  const isInFront = useAppSelector(isHomeInFront);
  const isTabSelected = useAppSelector(isHomeTabSelected);
  const [isCovered, setIsCovered] = useState(!isInFront);
  if (isInFront && isCovered) setIsCovered(false);

  useEffect(
    function waitForPageAbove() {
      if (isInFront) return undefined;
      const timer = setTimeout(() => setIsCovered(true), SLIDE_MS);
      return () => clearTimeout(timer);
    },
    [isInFront],
  );

  return isInFront || (isTabSelected && !isCovered);
}

const isHomeInFront = (state: RootState) =>
  navigationSelectors.getCurrentRouteName(state) === 'HomeHome';
const isHomeTabSelected = (state: RootState) =>
  navigationSelectors.getSelectedDrawerRouteName(state)?.startsWith('Home') ?? false;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.White } });
