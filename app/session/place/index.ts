export { FIRST_DRAWER_ITEMS, firstDrawerItem } from './drawerItems';
export { getRecordName, nameRecord } from './recordNames';
export * from './registered';
export { close, current, type Move, type NavRoute, type NavState, type RouteTree } from './routes';
export { isSecurityRoute } from './securityGate';
export { getNavParameters, navigationSelectors } from './selectors';
export {
  back,
  closed,
  flowEnded,
  followed,
  isNeverCaptured,
  isRegistered,
  leaveSecurityScreens,
  moved,
  navReducer,
  restarted,
  setRoutes,
  withAllRoutes,
} from './slice';
