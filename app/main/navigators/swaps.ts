import { NavigationOptions } from 'app/kit';
import {
  locationScreens,
  scheduleSettingsScreens,
  scheduleViewsScreens,
} from 'app/schedule/screens';
import { prefixed, stack } from 'app/session/navigation/screens';
import { swapScreens } from 'app/swaps/screens';

export const Swap = {
  screen: stack({
    ...swapScreens,
    ...prefixed('Swap', locationScreens),
    ...scheduleViewsScreens,
    ...scheduleSettingsScreens,
  }),
  options: NavigationOptions('Swaps', 'exchange'),
};
