import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  DozaraText,
  FontAwesome5ProIconNames,
  HeaderMenuButton,
  HeaderMenuText,
  IconType,
  NavigationOptions,
  StandardActionButton,
} from 'app/kit';
import { isFeatureEnabled } from 'app/session/auth';
import { back, type ScreenContext, type ScreenOptions } from 'app/session/navigation';
import { ScrollView, StyleSheet, View } from 'react-native';
import { WeekDisplayTypeActionSheet } from './WeekDisplayTypeActionSheet';
import { resetWeekDisplayType } from './weekDisplay';

/** How schedules look to this person on this device. */
export function ScheduleSettingsPage() {
  const dispatch = useThunkDispatch();
  const isWeekChosenByUser = useAppSelector((state) =>
    isFeatureEnabled(state, FeatureKey.MobileCalendarWeekDisplay),
  );
  if (!isWeekChosenByUser) return <View style={styles.page} />;

  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.page}>
      <DozaraText accessibilityRole="header" style={styles.heading}>
        ALL SCHEDULE DISPLAY PREFERENCES
      </DozaraText>
      <WeekDisplayTypeActionSheet />
      <View style={styles.foot}>
        <StandardActionButton
          isCentered
          isFullWidth
          onPress={() => dispatch(resetWeekDisplayType())}
          title="Reset"
          variant="outline"
        />
      </View>
    </ScrollView>
  );
}

ScheduleSettingsPage.navigationOptions = (context: ScreenContext): ScreenOptions => ({
  ...NavigationOptions()(context),
  headerTitle: () => <HeaderMenuText title="Schedule Settings" />,
  headerLeft: () => <BackButton />,
});

function BackButton() {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      iconName={FontAwesome5ProIconNames.ArrowLeft}
      iconType={IconType.FontAwesome5Pro}
      onPress={() => dispatch(back())}
      size="sm"
      testProperty="Navigation:Back"
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.coolGray[100] },
  content: { flexGrow: 1 },
  heading: {
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 8,
    color: appTheme.colors.coolGray[600],
    fontSize: 13,
  },
  foot: { marginTop: 'auto', padding: 16 },
});
