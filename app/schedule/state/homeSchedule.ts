import {
  myScheduleView,
  type ScheduleViewSection,
  type ScheduleViewType,
  ScheduleViewTypes,
  StandardViewKeys,
  type ViewData,
} from './scheduleViews';

/** As the settings name them, and as the phone keeps them. */
export enum DisplayPreferencesActionSheetValue {
  Default = 'Default',
  List = 'List',
  Month = 'Month',
  Staff = 'Staff',
  Task = 'Task',
  RealTime = 'Real Time',
}

/** How the Home tab is to look, as chosen on this phone; unreadable choices count as missing. */
export interface HomeChoices {
  layout?: string;
  displayBy?: string;
  /** The latest `displayBy` but "Default". */
  lastDisplayBy?: string;
  /** By company key. */
  views: Record<string, ViewData>;
  /** The company for which a view was chosen last. */
  lastCompanyKey?: string;
}

export interface HomeSchedule {
  view: ViewData;
  viewType: ScheduleViewType;
  /** What the person had chosen is offered no more, and their own schedule stands in its place. */
  isChoiceGone: boolean;
}

/** What Home shows in a company. Until it is known what the service offers there, the choice counts. */
export function chooseHomeSchedule(
  choices: HomeChoices,
  companyKey: string,
  sections: readonly ScheduleViewSection[],
): HomeSchedule {
  const chosen = choices.views[companyKey];
  const offered = sections.flatMap(({ data }) => data);
  // It may be the one that can't be shown in the list: then it stays.
  const isCertain = offered.length > 0 && !sections.some(({ missing }) => missing);
  const found = offered.find((view) => isSameView(view, chosen));
  const current = found ?? (isCertain ? undefined : chosen);
  const view = current ?? myScheduleView;
  return {
    view,
    viewType: chooseViewType(choices, view),
    isChoiceGone:
      isCertain &&
      !current &&
      !isSameView(myScheduleView, chosen) &&
      choices.lastCompanyKey === companyKey,
  };
}

/** A link keeps its key when it is renamed, or listed twice. */
export function isSameView(one: ViewData, other: ViewData | undefined): boolean {
  if (!other) return false;
  return one.linkKey || other.linkKey ? one.linkKey === other.linkKey : one.key === other.key;
}

const { CurrentUser, ByStaff, ByTask, RealTime, SwapMarket } = ScheduleViewTypes;

/** These can't be ordered by anything else. */
const ONLY_TYPES = new Map<string | undefined, ScheduleViewType>([
  [StandardViewKeys.MySchedule, CurrentUser],
  [StandardViewKeys.SwapMarket, SwapMarket],
  [StandardViewKeys.SwapMarketWithMySchedule, SwapMarket],
]);

export const getOnlyViewType = ({ key }: ViewData) => ONLY_TYPES.get(key);

export const DISPLAY_BY_TYPES = new Map<string | undefined, ScheduleViewType>([
  [DisplayPreferencesActionSheetValue.Staff, ByStaff],
  [DisplayPreferencesActionSheetValue.Task, ByTask],
  [DisplayPreferencesActionSheetValue.RealTime, RealTime],
]);

/** As the person likes it, where the view offers that. */
function chooseViewType(
  { displayBy, lastDisplayBy }: HomeChoices,
  view: ViewData,
): ScheduleViewType {
  const onlyType = getOnlyViewType(view);
  if (onlyType !== undefined) return onlyType;
  const isDefault = displayBy === DisplayPreferencesActionSheetValue.Default;
  const wanted = DISPLAY_BY_TYPES.get(isDefault ? lastDisplayBy : displayBy);
  const offered = getOfferedViewTypes(view);
  const isOffered = (type: ScheduleViewType) =>
    offered.length > 0
      ? offered.includes(type) || (type === RealTime && hasTypesOfOrganization(view))
      : isPossible(view, type);
  if (wanted !== undefined && isOffered(wanted)) return wanted;
  return isOffered(ByTask) ? ByTask : (offered[0] ?? ByTask);
}

/** The settings then offer tasks and who works now, whatever the link lists. */
export const hasTypesOfOrganization = ({
  isOrganizationQuickLink,
  isTaskDisplaysFromDefaultOnlyEnabled,
}: ViewData) => isOrganizationQuickLink === true && !isTaskDisplaysFromDefaultOnlyEnabled;

/** By what the view says that it can be ordered, in the order in which people choose. */
export function getOfferedViewTypes(view: ViewData): ScheduleViewType[] {
  return [ByTask, ByStaff, RealTime].filter(
    (type) => view.supportedViewTypes?.includes(type) && isPossible(view, type),
  );
}

/** Only quick links tell who is working now. */
function isPossible({ linkKey }: ViewData, type: ScheduleViewType): boolean {
  return type !== RealTime || Boolean(linkKey);
}
