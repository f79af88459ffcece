/** What a schedule shows and by whom it is ordered. Sent to the service as its `ScheduleListMode`. */
export const ScheduleViewTypes = {
  CurrentUser: 0,
  ByStaff: 1,
  ByTask: 2,
  RealTime: 3,
  SwapMarket: 4,
  SwapMarketCondensed: 5,
  RequestAvailability: 6,
  NewDaily: 7,
  SwapSchedule: 8,
} as const;

export type ScheduleViewType = (typeof ScheduleViewTypes)[keyof typeof ScheduleViewTypes];

const LABELS: Partial<Record<ScheduleViewType, string>> = {
  [ScheduleViewTypes.ByStaff]: 'By Staff',
  [ScheduleViewTypes.ByTask]: 'By Task',
  [ScheduleViewTypes.RealTime]: 'Real Time',
};

const TEST_IDS: Record<ScheduleViewType, string> = {
  [ScheduleViewTypes.CurrentUser]: 'currentUser',
  [ScheduleViewTypes.ByStaff]: 'currentUser',
  [ScheduleViewTypes.ByTask]: 'currentUser',
  [ScheduleViewTypes.RealTime]: 'realTime',
  [ScheduleViewTypes.SwapMarket]: 'swapMarket',
  [ScheduleViewTypes.SwapMarketCondensed]: 'swapMarketCondensed',
  [ScheduleViewTypes.RequestAvailability]: 'requestAvailability',
  [ScheduleViewTypes.NewDaily]: 'newDaily',
  [ScheduleViewTypes.SwapSchedule]: 'swapSchedule',
};

/** Only the views that a person can choose between have one. */
export function getScheduleViewTypeLabel(viewType: ScheduleViewType): string | undefined {
  return LABELS[viewType];
}

export function getScheduleViewTypeTestId(viewType: ScheduleViewType): string | undefined {
  return TEST_IDS[viewType];
}

/** The views that the service itself offers, beside quick links and schedule views. */
export const StandardViewKeys = {
  SwapMarket: 'SwapMarket',
  SwapMarketWithMySchedule: 'SwapMarketWithMySchedule',
  MySchedule: 'MySchedule',
  /** Stands for the views by staff and by task together. */
  Schedule: 'Schedule',
  ScheduleByStaff: 'ScheduleByStaff',
  ScheduleByTask: 'ScheduleByTask',
  DailySchedule: 'DailySchedule',
  DailyScheduleNew: 'DailyScheduleNew',
} as const;

/** One schedule that can be opened, or chosen for the Home tab. */
export interface ViewData {
  /** One of `StandardViewKeys`, or the key of a schedule or schedule view. */
  key?: string;
  name?: string;
  /** Tells which one was opened, whatever its kind. */
  scheduleKey?: string;
  viewType?: ScheduleViewType;
  /** By what it can be ordered. */
  supportedViewTypes?: ScheduleViewType[];
  /** Drawn by the web site, in the site's own mode. */
  isWebView?: boolean;
  viewMode?: number | string;
  /** One of the service's schedule views, which are planned in periods. */
  isScheduleView?: boolean;
  /** Set for a quick link, and only there the fields that follow. */
  linkKey?: string;
  isOrganizationQuickLink?: boolean;
  isTaskDisplaysFromDefaultOnlyEnabled?: boolean;
  scheduleViewType?: ScheduleViewType;
  hasMultipleTimeZones?: boolean;
  /** Opened in the browser in place of a page of the app. */
  publicUrl?: string;
}

export interface ScheduleViewSection {
  title: string;
  key: string | number;
  data: ViewData[];
  /** So many more can't be shown. */
  missing?: number;
}

export const myScheduleView: ViewData = {
  name: 'My Schedule',
  key: StandardViewKeys.MySchedule,
  isWebView: false,
  scheduleKey: StandardViewKeys.MySchedule,
};
