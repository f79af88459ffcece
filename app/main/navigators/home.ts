import { caseScreens, encounterStaffScreens } from 'app/daily/screens';
import { homeScreens } from 'app/home/screens';
import { NavigationOptions } from 'app/kit';
import { messageToStaffScreens } from 'app/messaging/screens';
import { requestScreens, requestToRemoveScreens } from 'app/requests/screens';
import {
  locationScreens,
  periodScreens,
  scheduleSettingsScreens,
  scheduleViewsScreens,
} from 'app/schedule/screens';
import { selfSchedulingScreens } from 'app/selfscheduling/screens';
import { prefixed, stack } from 'app/session/navigation/screens';
import { revealScreens } from 'app/settings/screens';
import { entryScreens } from 'app/shift/screens';
import { assignmentSwapScreens, postedShiftFlowScreens } from 'app/swaps/screens';
import {
  editTimePunchScreens,
  homeClockScreens,
  staffTargetScreens,
  timePunchScreens,
} from 'app/time/screens';

const screens = {
  ...homeScreens,
  ...periodScreens,
  ...prefixed('Home', {
    ...entryScreens,
    ...locationScreens,
    ...caseScreens,
    ...assignmentSwapScreens,
    ...timePunchScreens,
    ...messageToStaffScreens,
  }),
  ...postedShiftFlowScreens,
  ...prefixed('Schedule', requestScreens),
  ...encounterStaffScreens,
  ...editTimePunchScreens,
  ...homeClockScreens,
  ...staffTargetScreens,
  ...selfSchedulingScreens,
  ...requestToRemoveScreens,
  ...scheduleViewsScreens,
  ...scheduleSettingsScreens,
};

const options = NavigationOptions('Home', 'home');

export const Home = {
  screen: stack({ ...screens, ...prefixed('Home', revealScreens) }),
  options,
};

/** For companies without a swap market. */
export const HomeNoSwapMarket = {
  screen: stack({ ...screens, ...prefixed('HomeNoSwapMarket', revealScreens) }),
  options,
};
