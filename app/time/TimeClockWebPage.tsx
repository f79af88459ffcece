import { NavigationOptions } from 'app/kit';
import { MenuPage } from 'app/sitePages';

/** The time clock of the service's web site. */
export const TimeClockWebPage = () => (
  <MenuPage contentTop={37} name="TimeClock" testID="timeWebview" title="Time" />
);

TimeClockWebPage.navigationOptions = NavigationOptions('Time', 'clock-o');
