import 'app/main';
import { navigationApi } from 'app/session/navItems';
import { navigate, push, reset } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';

const rights = { isScheduledUser: true, isSwapMarketEnabled: true, isSwapEnabled: true };

test.each([
  ['the banner of an open period', 'Home', navigate('OpenSelfSchedulingPeriods')],
  ['a notice of an open period', 'NotificationCenter', navigate('SelfSchedulingCalendar')],
  ['the targets below a schedule', 'Schedule', navigate('HomeChangeStaffTarget')],
  ['the cart, for another swap', 'Home', push('SwapCreate')],
] as const)('“Back” leads again to %s on %s', async (_, tab, press) => {
  answerCalls({ 'GET /navigation': () => json(rights) });
  const { dispatch, getState } = openNorth();
  const { initiate } = navigationApi.endpoints.navigationFetchNavigation;
  await dispatch(initiate({ companyKey: 'north' }));
  await dispatch(reset('HomeMain', { key: null }));
  await dispatch(navigate(tab));
  const inView = () => navigationSelectors.getCurrentNavRoute(getState())?.key;
  const before = inView();
  await dispatch(press);
  expect(inView()).not.toBe(before);
  dispatch(back());
  expect(inView()).toBe(before);
});
