import { useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  Colors,
  DismissibleAlert,
  FontAwesomeIconNames,
  IconType,
  InformationBar,
  LinkedMessage,
  NothingHere,
  SettingsRow,
} from 'app/kit';
import {
  CalendarPermission,
  requestCalendarPermission,
} from 'app/platform/calendars/phoneCalendars';
import { openAppSettings } from 'app/platform/outside/openOutside';
import { navigate, wideTitleOptions } from 'app/session/navigation';
import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { checkForCalendarPermission, connectCalendars } from '../deviceCalendars';
import { usePhoneCalendarAccess } from '../usePhoneCalendarAccess';

/** Connects the phone's calendars, once the phone allows it. */
export function PersonalCalendarAccountsPage() {
  const dispatch = useThunkDispatch();
  const { access, setAccess, isConnected } = usePhoneCalendarAccess();
  const [isConnecting, setConnecting] = useState(false);

  useEffect(
    function loadCalendars() {
      dispatch(checkForCalendarPermission());
    },
    [dispatch],
  );

  /** The first press may only ask for the permission; the next one connects. */
  async function connect() {
    const before = access?.permission;
    const permission = await requestCalendarPermission();
    if (before === CalendarPermission.Granted && permission === before) {
      setAccess(await dispatch(connectCalendars()));
      return;
    }
    setAccess((latest) => ({ isEnabled: false, ...latest, permission }));
    // Nothing was asked: the phone leaves it to its settings.
    const isRefused = permission !== CalendarPermission.Granted && permission === before;
    if (Platform.OS === 'ios' && isRefused) offerSettings();
  }

  return (
    <View style={styles.page}>
      <InformationBar text="View your personal calendar events in the Dozara app" />
      <View style={styles.accounts}>
        {isConnected ? (
          <SettingsRow
            iconName={FontAwesomeIconNames.MobileNegative}
            onPress={() => dispatch(navigate('EditPersonalCalendars'))}
            opens="page"
            title="Device Calendars"
          />
        ) : (
          access && <NothingHere text="No Connected Calendars" />
        )}
        {access?.permission === CalendarPermission.Blocked && (
          <View style={styles.blocked}>
            <LinkedMessage
              link="Go to Settings"
              onPressLink={openAppSettings}
              text="Your phone doesn’t let Dozara read your calendars."
            />
          </View>
        )}
      </View>
      <ButtonBar>
        <BarButton
          disabled={!access || isConnected}
          iconAs={IconType.FontAwesome5}
          isLoading={isConnecting}
          leftIconName={FontAwesomeIconNames.Plus}
          leftIconOverrideSize="xs"
          onPress={() => {
            setConnecting(true);
            connect().finally(() => setConnecting(false));
          }}
          title="Personal Calendar Account"
        />
      </ButtonBar>
    </View>
  );
}

PersonalCalendarAccountsPage.navigationOptions = wideTitleOptions('Personal Calendar Accounts', {
  testProperty: 'PersonalCalendarAccountsPage:Back',
});

async function offerSettings() {
  const answer = await DismissibleAlert.ask(
    'Dozara App Would Like to Access Your Calendar',
    'This app requires access to the calendar',
    { cancelLabel: "Don't Allow", okLabel: 'Go to Settings' },
  );
  if (answer === 'ok') await openAppSettings();
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  accounts: { flex: 1 },
  blocked: { paddingHorizontal: 24, paddingBottom: 24 },
});
