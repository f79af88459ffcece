import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { Log } from 'app/foundation/log';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { AccessibleTitle, Colors, NavigationOptions } from 'app/kit';
import { isScheduledUser } from 'app/session/navItems';
import {
  EnhancedNavAction,
  type ScreenContext,
  type ScreenOptions,
  useNavEvents,
} from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { ScheduleViewCoordinator } from '../coordinator/ScheduleViewCoordinator';
import { WhileInView } from '../coordinator/WhileInView';
import { openScheduleEntry } from '../openScheduleEntry';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { toggleScheduleSearchVisible } from '../state/search';
import { HeaderRightButtons, SEARCH_ACTION } from './HeaderRightButtons';

/** When the signed-in person works. */
export function Home() {
  const dispatch = useThunkDispatch();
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
      <WhileInView>
        <ScheduleViewCoordinator
          isHideUserPreferenceToast={!hasOwnShifts}
          onPressScheduleEntry={(...pressed) => dispatch(openScheduleEntry('Home', ...pressed))}
          scheduleFetchKey="home-1"
          viewType={ScheduleViewTypes.CurrentUser}
        />
      </WhileInView>
    </View>
  );
}

Home.navigationOptions = (context: ScreenContext): ScreenOptions => ({
  ...NavigationOptions('Home', 'home')(context),
  headerTitle: () => <AccessibleTitle testProperty="Header:Home" title="Home" />,
  headerRight: () => <HeaderRightButtons />,
});

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.White } });
