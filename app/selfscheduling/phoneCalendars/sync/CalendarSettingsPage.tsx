/*
 * Offers two ways on, each a row whose press dispatches a navigation to a route by its name. Both
 * names are keys of calendarSettingsScreens, and renaming a key there means changing it here as
 * well.
 */
import { useThunkDispatch } from 'app/foundation/state';
import { Colors, NavigationOptions, PageScroll } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { StyleSheet } from 'react-native';
import { CalendarSettingsOption } from './CalendarSettingsOption';
import { CalendarSettingsOptionType } from './SvgCalendarOptionsIcon';

/** Dozara's schedule in other calendars, and other calendars in Dozara. */
export function CalendarSettingsPage() {
  const dispatch = useThunkDispatch();
  // The type of an option picks its icon and nothing else. The route is spelled out in onPress, so
  // changing one leaves the other as it was.
  return (
    <PageScroll style={styles.page}>
      <CalendarSettingsOption
        description="View your Dozara schedule as a separate calendar in other calendar apps"
        onPress={() => dispatch(navigate('CalendarSync'))}
        title="Calendar Sync"
        type={CalendarSettingsOptionType.CalendarSync}
      />
      <CalendarSettingsOption
        description="View your personal calendar events in the Dozara app"
        onPress={() => dispatch(navigate('PersonalCalendarAccounts'))}
        title="Personal Calendar Accounts"
        type={CalendarSettingsOptionType.CalendarAccounts}
      />
    </PageScroll>
  );
}

CalendarSettingsPage.navigationOptions = NavigationOptions('Calendar Settings');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
