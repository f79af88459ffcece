import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast, LinkedMessage } from 'app/kit';
import {
  getSelectedCompanyOrThrow,
  getUserPreferences,
  getWeekDisplayOfCompany,
  setWeekDisplayType,
} from 'app/session/companies';
import { navigate, useNavEvents } from 'app/session/navigation';
import { getCurrentUser } from 'app/session/users';
import { useEffect } from 'react';

/** Tells once in each company that everybody can choose the first day of their week. */
export function WeekDisplayTypeUserPreferenceToast() {
  const dispatch = useThunkDispatch();
  useEffect(
    function introduceChoice() {
      dispatch(introduceWeekDisplay());
      return closeToast;
    },
    [dispatch],
  );
  // It would go along everywhere.
  useNavEvents({ onNavigationDidLeaveFocus: closeToast });
  return null;
}

const TOAST = 'week-display';
const closeToast = () => DozaraToast.close(TOAST);

/** The company's own value becomes the person's, so nothing moves, and nobody is told again. */
function introduceWeekDisplay(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const user = getCurrentUser(state);
    const isKnown = getUserPreferences(state).weekDisplayType !== undefined;
    if (!user || isKnown || !isFeatureEnabled(state, FeatureKey.MobileCalendarWeekDisplay)) {
      return;
    }

    DozaraToast.show({
      id: TOAST,
      colorScheme: ColorScheme.Info,
      duration: null,
      title: (
        <LinkedMessage
          link="Adjust Week Display now in Schedule Settings."
          onPressLink={() => {
            dispatch(navigate('ScheduleSettings'));
            DozaraToast.closeRead();
          }}
          text="Adjust the first day of the week."
        />
      ),
      variant: 'subtle',
    });
    const company = getSelectedCompanyOrThrow(state);
    const type = getWeekDisplayOfCompany(company);
    dispatch(setWeekDisplayType(company.CompanyKey, user.UserKey, type));
  };
}
