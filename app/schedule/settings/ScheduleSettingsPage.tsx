/*
 * Puts together the settings of schedules from two parts, Home and the week display, each behind
 * its own feature switch. The Home part also needs a scheduled user. Both parts save their own
 * changes; the page itself only decides what is shown and offers one button to reset it.
 */
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Bar,
  HeaderMenuText,
  NavigationOptions,
  PageScroll,
  SettingsHeading,
  StandardActionButton,
} from 'app/kit';
import { isScheduledUser } from 'app/session/navItems';
import { BackButton, type ScreenContext, type ScreenOptions } from 'app/session/navigation';
import { StyleSheet } from 'react-native';
import { resetHomeChoices } from '../preferences/homeChoices';
import { HomeTabPreferences } from './HomeTabPreferences';
import { WeekDisplayTypeActionSheet } from './WeekDisplayTypeActionSheet';
import { resetWeekDisplayType } from './weekDisplay';

/** How schedules look to this person on this device. */
export function ScheduleSettingsPage() {
  const dispatch = useThunkDispatch();
  const isWeekChosenByUser = useIsOn(FeatureKey.MobileCalendarWeekDisplay);
  const isHomeChosenByUser = useIsOn(FeatureKey.MobileDefaultScheduleSettings);
  // The selector hook stands first so that it runs on each render. Behind the && it would be
  // skipped while the feature is off, and the order of hooks would change.
  const hasHome = useAppSelector(isScheduledUser) && isHomeChosenByUser;

  // Resets just the parts that are on the page; choices of a hidden part stay as they are.
  function reset() {
    if (isWeekChosenByUser) dispatch(resetWeekDisplayType());
    if (hasHome) dispatch(resetHomeChoices());
  }

  return (
    <PageScroll contentContainerStyle={styles.content} style={styles.page}>
      {hasHome && <HomeTabPreferences />}
      {isWeekChosenByUser && (
        <>
          <SettingsHeading text="ALL SCHEDULE DISPLAY PREFERENCES" />
          <WeekDisplayTypeActionSheet />
        </>
      )}
      {(hasHome || isWeekChosenByUser) && (
        <Bar style={styles.foot}>
          <StandardActionButton
            isCentered
            isFullWidth
            onPress={reset}
            title="Reset"
            variant="outline"
          />
        </Bar>
      )}
    </PageScroll>
  );
}

// The standard options come first, so the title and back button below replace theirs.
ScheduleSettingsPage.navigationOptions = (context: ScreenContext): ScreenOptions => ({
  ...NavigationOptions()(context),
  headerTitle: () => <HeaderMenuText title="Schedule Settings" />,
  headerLeft: () => <BackButton />,
});

/**
 * flexGrow lets short content fill the page, and the auto margin then pushes the reset button to
 * the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.coolGray[100] },
  content: { flexGrow: 1 },
  foot: { marginTop: 'auto', padding: 16 },
});
