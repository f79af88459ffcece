import { capacityScreens, dailyScreens } from 'app/daily/screens';
import { IconType, NavigationOptions } from 'app/kit';
import { stack } from 'app/session/navigation/screens';

export const Daily = {
  screen: stack(dailyScreens),
  options: NavigationOptions('Daily', 'clipboard-text', IconType.MaterialCommunity),
};

export const NewDaily = {
  screen: stack(capacityScreens),
  options: NavigationOptions('Capacity', 'clipboard-text', IconType.MaterialCommunity),
};
