export {
  EnhancedNavAction,
  type NavEventHandlers,
  RouteKey,
  send,
  triggerNavButtonEvent,
  useNavEvents,
} from 'app/foundation/navEvents';
export { FIRST_DRAWER_ITEMS, firstDrawerItem } from './drawerItems';
export { navigationMiddleware } from './middleware';
export type { ScreenContext, ScreenOptions } from './navigators';
export { navigateToEncounterDetails, navigateToSchedule } from './scheduleMoves';
export { isSecurityRoute } from './securityGate';
export { getNavParameters, navigationSelectors } from './selectors';
export { back, leaveSecurityScreens, navReducer } from './slice';
export {
  didPressCurrentTab,
  navigate,
  pop,
  popToTop,
  push,
  type RouteName,
  type RouteOptions,
  reset,
} from './thunks';
