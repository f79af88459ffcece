import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  FontAwesome5ProIconNames,
  NavigationOptions,
  PageScroll,
  SettingsHeading,
  SettingsRow,
} from 'app/kit';
import { isEnhancedSecurityAndResetSecurityPinEnabled } from 'app/session/auth';
import { isScheduledUserAndContactInformationEnabled } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import { StyleSheet } from 'react-native';

/** The ways to what a person can settle for themselves. */
export function UserSettingsPage() {
  const dispatch = useThunkDispatch();
  const hasContact = useAppSelector(isScheduledUserAndContactInformationEnabled);
  const hasSecurity = useAppSelector(isEnhancedSecurityAndResetSecurityPinEnabled);
  const hasSchedule = useIsOn(FeatureKey.MobileCalendarWeekDisplay);

  return (
    <PageScroll style={styles.page}>
      <SettingsHeading text="ACCOUNT SETTINGS" />
      {hasContact && (
        <SettingsRow
          iconName={FontAwesome5ProIconNames.IdCard}
          onPress={() => dispatch(navigate('ContactInformation'))}
          opens="page"
          title="Contact Information"
        />
      )}
      {hasSecurity && (
        <SettingsRow
          iconName={FontAwesome5ProIconNames.Fingerprint}
          onPress={() => dispatch(navigate('BiometricsAndPinSecurity'))}
          opens="page"
          title="Biometrics & PIN Security"
        />
      )}
      {hasSchedule && (
        <SettingsRow
          iconName={FontAwesome5ProIconNames.CalendarAlt}
          onPress={() => dispatch(navigate('ScheduleSettings'))}
          opens="page"
          title="Schedule Settings"
        />
      )}
    </PageScroll>
  );
}

UserSettingsPage.navigationOptions = NavigationOptions('User Settings', 'gear');

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.coolGray[100] },
});
