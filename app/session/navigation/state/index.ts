export { FIRST_DRAWER_ITEMS, firstDrawerItem } from './drawerItems';
export { isSecurityRoute } from './securityGate';
export { getNavParameters, navigationSelectors } from './selectors';
export { back, isNeverCaptured, leaveSecurityScreens, navReducer, restarted } from './slice';
