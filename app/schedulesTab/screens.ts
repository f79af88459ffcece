import { lazy, neverCaptured } from 'app/session/navigation/screens';

export const schedulesScreens = {
  ScheduleHome: lazy(() => import('./ScheduleListView'), 'ScheduleListView'),
  ScheduleView: lazy(() => import('./ScheduleView'), 'ScheduleView'),
  ScheduleWebView: neverCaptured(
    lazy(() => import('./webView/ScheduleWebView'), 'ScheduleWebView'),
  ),
  ScheduleSelectTimeZone: lazy(() => import('./ScheduleSelectTimeZone'), 'ScheduleSelectTimeZone'),
  ScheduleQuickLinkList: lazy(() => import('./QuickLinkList'), 'QuickLinkList'),
};
