import { comingDetails, prefixed, stack } from 'app/session/navigation/screens';
import { RevealHiddenData } from 'app/settings/screens';
import { entryScreens, ScheduleViewsListPage } from '../details/screens';
import { ScheduleSettingsPage } from '../settings/ScheduleSettingsPage';
import { Home } from './Home';

const screens = {
  HomeHome: Home,
  ...prefixed('Home', entryScreens),
  ScheduleViewsList: ScheduleViewsListPage,
  HomeSwapAvailableShift: comingDetails('Available Shifts'),
  HomeDailyCaseDetails: comingDetails('Case Detail'),
  HomeEncounterDetails: comingDetails('Encounter Detail'),
  ScheduleRequestDetails: comingDetails('Request Detail'),
  ScheduleSettings: ScheduleSettingsPage,
};

export const HomeNavigator = stack({ ...screens, HomeRevealHiddenData: RevealHiddenData });

/** Home of companies without a swap market. What isn't listed here can't be opened from it. */
export const HomeNoSwapMarketNavigator = stack({
  ...screens,
  HomeNoSwapMarketRevealHiddenData: RevealHiddenData,
});
