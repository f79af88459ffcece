import { NavigationOptions } from 'app/kit';
import { stack } from 'app/session/navigation/screens';
import { timeClockScreens } from 'app/time/screens';

export const TimeClock = {
  screen: stack(timeClockScreens),
  options: NavigationOptions('Time', 'clock-o'),
};
