export { firstScreen, lazy, loadAllScreens, runFirstScreens } from './lazy';
export { Navigation } from './Navigation';
export { drawer, neverCaptured, prefixed, type RouteNameOf, stack, tabs } from './navigators';
