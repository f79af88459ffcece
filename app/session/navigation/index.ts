export {
  EnhancedNavAction,
  type NavEventHandlers,
  RouteKey,
  send,
  triggerNavButtonEvent,
  useNavEvents,
} from 'app/foundation/navEvents';
export { ArrowBackButton } from './ArrowBackButton';
export { BackButton } from './BackButton';
export { detailsOptions, wideTitleOptions } from './detailsOptions';
export { useDiscardQuestion } from './discardQuestion';
export { useHeldBack } from './heldBack';
export { navigationMiddleware } from './middleware';
export type { ScreenContext, ScreenOptions } from './navigators';
export { ScreenTabBar } from './ScreenTabBar';
export {
  back,
  FIRST_DRAWER_ITEMS,
  firstDrawerItem,
  getNavParameters,
  isNeverCaptured,
  isSecurityRoute,
  leaveSecurityScreens,
  navigationSelectors,
  navReducer,
} from './state';
export {
  didPressCurrentTab,
  isRouteName,
  navigate,
  pop,
  popToTop,
  push,
  type RouteName,
  type RouteOptions,
  reset,
} from './thunks';
export { useCloseScreen } from './useCloseScreen';
export { useHeaderAction } from './useHeaderAction';
export { useIsLaidOut } from './useIsLaidOut';
export { useWhenInFront } from './useWhenInFront';
