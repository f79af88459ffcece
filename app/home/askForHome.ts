import { getToday } from 'app/foundation/dates';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey, type ScheduleModeType } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import {
  askAhead,
  getInitialRangeValue,
  loadHomeChoices,
  RangeResetType,
  ScheduleService,
} from 'app/schedule';
import { getHomeSchedule, ScheduleViewTypes } from 'app/schedule/state';
import { getSelectedCompany } from 'app/session/companies';
import { getRouteNamesToShow, isScheduledUser } from 'app/session/navItems';
import { navigationSelectors } from 'app/session/place';

/** Until the first company is entered. */
let modes: Record<'ofHome' | 'ofAll', ScheduleModeType> | undefined;

/** Reads how Home is to open while the service is still being asked who this is. */
export const prepareHome = (): AppThunk<Promise<void>> => async (dispatch) => {
  const [ofAll, ofHome] = await Promise.all([
    ScheduleService.getDefaultScheduleMode(),
    ScheduleService.getDefaultScheduleMode(true),
    dispatch(loadHomeChoices()),
  ]);
  modes = { ofAll, ofHome };
};

/**
 * Asks for the person's own shifts as soon as the company is entered. The main screen and Home are still to
 * be drawn then, which takes a slow phone as long as the service takes to answer.
 */
export const askForHome = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const company = getSelectedCompany(state);
  const known = modes;
  modes = undefined;
  if (!known || !company || !isHomeNext(state)) return;

  const isHomeModeOwn = isFeatureEnabled(state, FeatureKey.MobileDefaultScheduleSettings);
  const viewType = ScheduleViewTypes.CurrentUser;
  if (isHomeModeOwn && getHomeSchedule(state)?.viewType !== viewType) return;

  const { viewRange } = getInitialRangeValue(
    getToday(),
    isHomeModeOwn ? known.ofHome : known.ofAll,
    viewType,
    company.EffectiveWeekDisplayType,
    RangeResetType.ResetToSelectedDate,
  );
  dispatch(askAhead({ companyKey: company.CompanyKey, viewType }, viewRange));
};

/** Not behind the lock, nor where a link leads elsewhere. */
function isHomeNext(state: RootState): boolean {
  const hasHome = getRouteNamesToShow(state)?.some((name) => name.startsWith('Home'));
  const isAtPicker = navigationSelectors.getCurrentRouteName(state) === 'NewSelectCompany';
  return Boolean(hasHome) && isAtPicker && isScheduledUser(state);
}
