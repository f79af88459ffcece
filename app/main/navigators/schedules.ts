import { caseScreens, dailyScheduleScreens, encounterStaffScreens } from 'app/daily/screens';
import { NavigationOptions } from 'app/kit';
import { messageToStaffScreens } from 'app/messaging/screens';
import { requestScreens, requestToRemoveScreens } from 'app/requests/screens';
import {
  locationScreens,
  periodScreens,
  scheduleSettingsScreens,
  scheduleViewsScreens,
} from 'app/schedule/screens';
import { schedulesScreens } from 'app/schedulesTab/screens';
import { selfSchedulingScreens } from 'app/selfscheduling/screens';
import { prefixed, stack } from 'app/session/navigation/screens';
import { revealScreens } from 'app/settings/screens';
import { entryScreens } from 'app/shift/screens';
import { assignmentSwapScreens, swapMarketScreens } from 'app/swaps/screens';
import { editTimePunchScreens, staffTargetScreens, timePunchScreens } from 'app/time/screens';

const screens = {
  ...schedulesScreens,
  ...periodScreens,
  ...prefixed('Schedule', {
    ...entryScreens,
    ...locationScreens,
    ...caseScreens,
    ...assignmentSwapScreens,
    ...timePunchScreens,
    ...messageToStaffScreens,
    ...requestScreens,
  }),
  ...swapMarketScreens,
  ...dailyScheduleScreens,
  ...encounterStaffScreens,
  ...editTimePunchScreens,
  ...staffTargetScreens,
  ...selfSchedulingScreens,
  ...requestToRemoveScreens,
  ...scheduleViewsScreens,
  ...scheduleSettingsScreens,
};

const options = NavigationOptions('Schedules', 'calendar');

export const Schedule = {
  screen: stack({ ...screens, ...prefixed('Schedule', revealScreens) }),
  options,
};

/** For companies without a swap market. */
export const ScheduleNoSwapMarket = {
  screen: stack({ ...screens, ...prefixed('ScheduleNoSwapMarket', revealScreens) }),
  options,
};
