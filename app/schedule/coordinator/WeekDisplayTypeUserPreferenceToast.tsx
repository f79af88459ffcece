import { FeatureKey } from 'app/foundation/sharedTypes';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraText, DozaraToast, themeColor } from 'app/kit';
import { isFeatureEnabled } from 'app/session/auth';
import { getSelectedCompanyOrThrow, getUserPreferences } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { getCurrentUser } from 'app/session/users';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { setWeekDisplayType } from '../preferences/companyUserPreferences';

/** Tells once in each company that everybody can choose the first day of their week. */
export function WeekDisplayTypeUserPreferenceToast() {
  const dispatch = useThunkDispatch();
  useEffect(
    function introduceChoice() {
      const toast = dispatch(introduceWeekDisplay());
      return () => {
        if (toast) DozaraToast.close(toast);
      };
    },
    [dispatch],
  );
  return null;
}

/** The company's own value becomes the person's, so nothing moves, and nobody is told again. */
function introduceWeekDisplay(): AppThunk<string | undefined> {
  return (dispatch, getState) => {
    const state = getState();
    const user = getCurrentUser(state);
    const isKnown = getUserPreferences(state).weekDisplayType !== undefined;
    if (!user || isKnown || !isFeatureEnabled(state, FeatureKey.MobileCalendarWeekDisplay)) {
      return undefined;
    }

    const toast = DozaraToast.show({
      colorScheme: ColorScheme.Info,
      duration: null,
      title: (
        <Introduction
          onOpenSettings={() => {
            dispatch(navigate('ScheduleSettings'));
            DozaraToast.closeAll();
          }}
        />
      ),
      variant: 'subtle',
    });
    const { CompanyKey, WeekDisplayType } = getSelectedCompanyOrThrow(state);
    if (WeekDisplayType !== undefined) {
      dispatch(setWeekDisplayType(CompanyKey, user.UserKey, WeekDisplayType));
    }
    return toast;
  };
}

function Introduction({ onOpenSettings }: { onOpenSettings: () => void }) {
  return (
    <DozaraText style={styles.text}>
      Adjust the first day of the week.{' '}
      <DozaraText accessibilityRole="link" onPress={onOpenSettings} style={styles.link}>
        Adjust Week Display now in Schedule Settings.
      </DozaraText>
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 22 },
  link: { color: themeColor('info.600') },
});
