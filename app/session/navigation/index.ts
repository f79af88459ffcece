export {
  EnhancedNavAction,
  type NavEventHandlers,
  RouteKey,
  send,
  triggerNavButtonEvent,
  useNavEvents,
} from './events';
export { navigationMiddleware } from './middleware';
export {
  drawer,
  type Navigator,
  prefixed,
  type ScreenContext,
  type ScreenOptions,
  stack,
  tabs,
} from './navigators';
export { getNavParameters, navigationSelectors } from './selectors';
export { back, navReducer } from './slice';
export {
  didPressCurrentTab,
  type NavigationOptions,
  navigate,
  navigationThunks,
  pop,
  popToTop,
  push,
  type RouteName,
  reset,
} from './thunks';
