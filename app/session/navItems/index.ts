export * from './api';
export { getNavItemsInfo, useNavItemsInfoOrThrow } from './navItemsInfo';
export { getUrlForPage } from './pages';
export * from './privacy';
export * from './rights';
export { getRouteNamesToShow, getRouteNamesWithCaret } from './routes';
export type { InAppReviewSettings } from './types';
