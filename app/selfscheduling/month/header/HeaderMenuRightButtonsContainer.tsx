import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  ColorScheme,
  Colors,
  DozaraToast,
  FontAwesome5ProIconNames,
  HeaderMenuButton,
  IconType,
  LinkedMessage,
  MIN_TOUCH_SIZE,
  ProgressBar,
} from 'app/kit';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { isRouteName, navigate } from 'app/session/navigation';
import { useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { selfSchedulingSelectors } from '../../state';
import { SvgPersonWithScheduleIcon } from './SvgPersonWithScheduleIcon';

/** In the header of the month and of a day: what the marks mean, and the phone's own calendars. */
export function HeaderMenuRightButtonsContainer() {
  const dispatch = useThunkDispatch();
  return (
    <View style={styles.buttons}>
      {isRouteName('SelfSchedulingInfoPage') && (
        <HeaderMenuButton
          iconName={FontAwesome5ProIconNames.CircleInfo}
          iconType={IconType.FontAwesome5Pro}
          onPress={() => dispatch(navigate('SelfSchedulingInfoPage'))}
          size="22px"
          testProperty="SelfSchedulingPage:Info"
        />
      )}
      {isRouteName('PersonalCalendarAccounts') && <PersonalCalendarButton />}
    </View>
  );
}

function PersonalCalendarButton() {
  const dispatch = useThunkDispatch();
  const isConnected = useAppSelector(selfSchedulingSelectors.getPersonalCalendars) !== undefined;
  const isLoading = useAppSelector(selfSchedulingSelectors.getEventsLoading);
  const isAppCovered = useAppSelector(getIsShowingBlockScreen);
  useEffect(
    function closeHint() {
      if (isAppCovered || isConnected) DozaraToast.close(HINT);
    },
    [isAppCovered, isConnected],
  );

  function openSettings() {
    DozaraToast.closeAll();
    dispatch(navigate('PersonalCalendarAccounts'));
  }
  if (isConnected && isLoading) return <ProgressBar color={Colors.White} style={styles.loading} />;
  return (
    <HeaderMenuButton
      icon={<SvgPersonWithScheduleIcon />}
      onPress={() =>
        isConnected ? dispatch(navigate('DisplayPersonalCalendarsPage')) : showHint(openSettings)
      }
      testProperty="SelfSchedulingPage:PersonalCalendars"
    />
  );
}

const HINT = 'no-calendars-added';

const showHint = (onOpenSettings: () => void) =>
  DozaraToast.show({
    id: HINT,
    colorScheme: ColorScheme.Info,
    duration: null,
    ...(Platform.OS === 'android' && { style: { marginTop: 20 } }),
    title: (
      <LinkedMessage
        link="Set up now in Calendar Settings."
        onPressLink={onOpenSettings}
        text="No calendars added yet."
      />
    ),
    variant: 'subtle',
  });

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  loading: { width: MIN_TOUCH_SIZE },
});
