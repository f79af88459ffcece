import { useThunkDispatch } from 'app/foundation/state';
import { Colors, NavigationOptions } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { ScrollView, StyleSheet } from 'react-native';
import { CalendarSettingsOption } from './CalendarSettingsOption';
import { CalendarSettingsOptionType } from './SvgCalendarOptionsIcon';

/** Dozara's schedule in other calendars, and other calendars in Dozara. */
export function CalendarSettingsPage() {
  const dispatch = useThunkDispatch();
  return (
    <ScrollView style={styles.page}>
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
    </ScrollView>
  );
}

CalendarSettingsPage.navigationOptions = NavigationOptions('Calendar Settings');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
