export {
  EnhancedNavAction,
  RouteKey,
  send,
  triggerNavButtonEvent,
  useNavEvents,
} from 'app/foundation/navEvents';
export { useDiscardQuestion } from './back/discardQuestion';
export { useHeldBack } from './back/heldBack';
export { useCloseScreen } from './back/useCloseScreen';
export { type Destination, destination, isRouteName, type RouteName } from './destinations';
export { ArrowBackButton } from './header/ArrowBackButton';
export { BackButton } from './header/BackButton';
export { detailsOptions, wideTitleOptions } from './header/detailsOptions';
export { ScreenTabBar } from './header/ScreenTabBar';
export { useHeaderAction } from './header/useHeaderAction';
export { navigationMiddleware } from './middleware';
export type { ScreenContext, ScreenOptions } from './navigators';
export {
  didPressCurrentTab,
  navigate,
  openBehind,
  pop,
  popToTop,
  push,
  reset,
} from './thunks';
export { useIsLaidOut } from './useIsLaidOut';
export { useWhenInFront } from './useWhenInFront';
