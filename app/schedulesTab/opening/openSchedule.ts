import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { ScheduleViewTypes, type ViewData } from 'app/schedule/state';
import { navigate } from 'app/session/navigation';
import { navigateToSchedule } from './navigateToSchedule';

/** The page that shows schedules of this kind. */
function routeOfSchedule({ isWebView, viewType }: ViewData, isCapacityUiNew: boolean) {
  if (isWebView) return 'ScheduleWebView';
  switch (viewType) {
    case ScheduleViewTypes.SwapMarketCondensed:
      return 'ScheduleSwapMarketCondensed';
    case ScheduleViewTypes.SwapMarket:
      return 'ScheduleSwapMarketHome';
    case ScheduleViewTypes.NewDaily:
      return isCapacityUiNew ? 'ScheduleDailySchedule' : 'ScheduleDailyScheduleLegacy';
    default:
      return 'ScheduleView';
  }
}

export type OpenSchedule = (viewData: ViewData) => AppThunk<Promise<unknown>>;

export const openSchedule: OpenSchedule = (viewData) => async (dispatch, getState) => {
  const isCapacityUiNew = isFeatureEnabled(getState(), FeatureKey.NewMobileCapacityUi);
  const route = routeOfSchedule(viewData, isCapacityUiNew);
  switch (route) {
    case 'ScheduleView':
      return dispatch(navigateToSchedule(viewData));
    case 'ScheduleSwapMarketHome':
      return dispatch(navigate(route));
    default:
      return dispatch(navigate(route, { params: { viewData } }));
  }
};

/** The pages of the market and of the day know only the company's own, never what a link is for. */
export const openLinkedSchedule: OpenSchedule = (viewData) =>
  viewData.isWebView
    ? navigate('ScheduleWebView', { params: { viewData } })
    : navigateToSchedule(viewData);

/** For a list whose links were all opened on the page of their collection before: from here they lead to the same. */
export const openScheduleAgain: OpenSchedule = (viewData) =>
  viewData.linkKey ? openLinkedSchedule(viewData) : openSchedule(viewData);
