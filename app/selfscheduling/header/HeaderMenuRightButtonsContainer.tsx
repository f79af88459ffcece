import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, HeaderMenuButton, MIN_TOUCH_SIZE, ProgressBar } from 'app/kit';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { closeSettingsHint, showSettingsHint } from '../phoneCalendars/settingsHint';
import { usePhoneCalendarAccess } from '../phoneCalendars/usePhoneCalendarAccess';
import { selfSchedulingSelectors } from '../state';
import { InformationButton } from './InformationButton';
import { SvgPersonWithScheduleIcon } from './SvgPersonWithScheduleIcon';

/** In the header of the month and of a day: what the marks mean, and the phone's own calendars. */
export const HeaderMenuRightButtonsContainer = () => (
  <View style={styles.buttons}>
    <InformationButton />
    <PersonalCalendarButton />
  </View>
);

function PersonalCalendarButton() {
  const dispatch = useThunkDispatch();
  const { isConnected } = usePhoneCalendarAccess();
  const isLoading = useAppSelector(selfSchedulingSelectors.getEventsLoading);
  const isAppCovered = useAppSelector(getIsShowingBlockScreen);
  useEffect(
    function closeHint() {
      if (isAppCovered || isConnected) closeSettingsHint();
    },
    [isAppCovered, isConnected],
  );

  if (isConnected && isLoading) return <ProgressBar color={Colors.White} style={styles.loading} />;
  return (
    <HeaderMenuButton
      accessibilityLabel="Personal Calendars"
      icon={<SvgPersonWithScheduleIcon />}
      onPress={() =>
        dispatch(
          isConnected
            ? navigate('DisplayPersonalCalendarsPage')
            : showSettingsHint('No calendars added yet.'),
        )
      }
      testProperty="SelfSchedulingPage:PersonalCalendars"
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  loading: { width: MIN_TOUCH_SIZE },
});
