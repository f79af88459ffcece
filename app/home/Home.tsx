import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { useIsOn } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { AccessibleTitle, Colors, Later, NavigationOptions } from 'app/kit';
import { setSelectedHomeScheduleViewType, WhileInView } from 'app/schedule';
import { getOfferedViewTypes, toggleScheduleSearchVisible } from 'app/schedule/state';
import { ScheduleOfView } from 'app/schedulesTab';
import { OpenSchedulingReminder, SelfScheduling } from 'app/selfscheduling';
import { isScheduledUser } from 'app/session/navItems';
import {
  EnhancedNavAction,
  type ScreenContext,
  type ScreenOptions,
  useNavEvents,
} from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { HeaderRightButtons, SEARCH_ACTION } from './HeaderRightButtons';
import { ScheduleViews } from './ScheduleViews';
import { useHomeSchedule } from './useHomeSchedule';

/** When the signed-in person works, or whatever schedule matters most to them. */
export function Home() {
  const dispatch = useThunkDispatch();
  const isChosenByUser = useIsOn(FeatureKey.MobileDefaultScheduleSettings);
  const hasOwnShifts = useAppSelector(isScheduledUser);
  const schedule = useHomeSchedule();
  const viewTypes = schedule ? getOfferedViewTypes(schedule.view) : [];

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
      <Later>
        <OpenSchedulingReminder />
      </Later>
      <WhileInView>
        {schedule && (
          <ScheduleOfView
            isHideUserPreferenceToast={!hasOwnShifts}
            onChangeViewType={(type) => dispatch(setSelectedHomeScheduleViewType(type))}
            scheduleFetchKey="home-1"
            stack="Home"
            timeZoneId=""
            view={schedule.view}
            viewType={schedule.viewType}
            viewTypes={viewTypes.length > 1 ? viewTypes : []}
          />
        )}
      </WhileInView>
      <Later>
        <SelfScheduling />
        {isChosenByUser && <ScheduleViews />}
      </Later>
    </View>
  );
}

Home.navigationOptions = (context: ScreenContext): ScreenOptions => ({
  ...NavigationOptions('Home', 'home')(context),
  headerTitle: () => <AccessibleTitle testProperty="Header:Home" title="Home" />,
  headerRight: () => <HeaderRightButtons />,
});

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.White } });
