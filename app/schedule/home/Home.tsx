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
import { StyleSheet, View } from 'react-native';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { toggleScheduleSearchVisible } from '../state/search';
import { HeaderRightButtons, SEARCH_ACTION } from './HeaderRightButtons';
import { openScheduleEntry } from './openScheduleEntry';
import { ScheduleViewCoordinator } from './ScheduleViewCoordinator';

const isHomeInFront = (state: RootState) =>
  navigationSelectors.getCurrentRouteName(state) === 'HomeHome';

/** When the signed-in person works. */
export function Home() {
  const dispatch = useThunkDispatch();
  const isInFront = useAppSelector(isHomeInFront);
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
      {isInFront && (
        <ScheduleViewCoordinator
          isHideUserPreferenceToast={!hasOwnShifts}
          onPressScheduleEntry={(entry, entries) => dispatch(openScheduleEntry(entry, entries))}
          scheduleFetchKey="home-1"
          viewType={ScheduleViewTypes.CurrentUser}
        />
      )}
    </View>
  );
}

Home.navigationOptions = (context: ScreenContext): ScreenOptions => ({
  ...NavigationOptions('Home', 'home')(context),
  headerTitle: () => <AccessibleTitle testProperty="Header:Home" title="Home" />,
  headerRight: () => <HeaderRightButtons />,
});

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.White } });
