import { FeatureKey } from 'app/foundation/sharedTypes';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast, LinkedMessage } from 'app/kit';
import { isFeatureEnabled } from 'app/session/auth';
import { getSelectedCompanyOrThrow, getUserPreferences } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { getCurrentUser } from 'app/session/users';
import { useEffect } from 'react';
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
        <LinkedMessage
          link="Adjust Week Display now in Schedule Settings."
          onPressLink={() => {
            dispatch(navigate('ScheduleSettings'));
            DozaraToast.closeAll();
          }}
          text="Adjust the first day of the week."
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
