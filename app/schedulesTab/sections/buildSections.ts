import type {
  EntryScheduleView,
  QuickLinkCollection,
  ScheduleViewsAnswer,
} from 'app/schedule/state';
import { type ScheduleViewType, ScheduleViewTypes, type ViewData } from 'app/schedule/state';

/** What the company calls its schedules, and which there are. */
interface ScheduleListAnswer {
  Name?: string;
  Schedules?: {
    Key: string;
    Name: string;
    IsWebView?: boolean;
    ViewType?: ScheduleViewType;
    ViewMode?: number | string;
    SupportedViewTypes?: ScheduleViewType[];
    ScheduleKey?: string;
  }[];
}

export interface ScheduleSection {
  /** Stays when another section comes in above it. */
  key: string;
  title: string;
  data: ViewData[];
  /** Of a link collection that has a page of its own, in place of rows here. */
  linkList?: ViewData[];
}

interface Answers {
  scheduleList: ScheduleListAnswer | null;
  scheduleViews?: ScheduleViewsAnswer;
  links: {
    data: QuickLinkCollection[];
    /** Each collection has a page of its own. */
    isExpandedMobileLinkCollectionNavigation?: boolean;
  };
}

/** All that a person can open as a schedule. `recentlyViewed` has the keys of the latest, the newest first. */
export function buildSections(
  answers: Answers,
  recentlyViewed: readonly string[],
): ScheduleSection[] {
  const { Name = '', Schedules } = answers.scheduleList ?? {};
  const schedules = (Schedules ?? []).map(toScheduleRow).filter(isNamed);
  const { scheduleViews, viewType } = answers.scheduleViews ?? {};
  const views = (scheduleViews ?? []).map((view) => toViewRow(view, viewType)).filter(isNamed);
  const linkSections = answers.links.data.map(({ Name: title, Links }, index): ScheduleSection => {
    // Two collections may have one name, and share links.
    const key = `collection ${index}`;
    const links = (Links ?? []).map(toLinkRow).filter(isNamed);
    return answers.links.isExpandedMobileLinkCollectionNavigation
      ? { key, title, data: [], linkList: links }
      : { key, title, data: links };
  });

  const links = linkSections.flatMap(({ data, linkList = data }) => linkList);
  const rows = [...schedules, ...views, ...links];
  const recent = recentlyViewed.flatMap(
    (viewed) => rows.find(({ scheduleKey }) => scheduleKey === viewed) ?? [],
  );
  return [
    ...sectionOf('schedules', Name, schedules),
    ...sectionOf('views', 'Schedule Views', views),
    ...sectionOf('recent', 'Recently Viewed', recent),
    ...linkSections,
  ];
}

/** Nobody could tell what they would open. */
const isNamed = ({ name }: ViewData) => Boolean(name);

const sectionOf = (key: string, title: string, data: ViewData[]): ScheduleSection[] =>
  data.length > 0 ? [{ key, title, data }] : [];

type ScheduleDto = NonNullable<ScheduleListAnswer['Schedules']>[number];

const toScheduleRow = (schedule: ScheduleDto): ViewData => ({
  key: schedule.Key,
  name: schedule.Name,
  scheduleKey: schedule.ScheduleKey ?? schedule.Key,
  viewType: schedule.ViewType,
  supportedViewTypes: schedule.SupportedViewTypes,
  isWebView: schedule.IsWebView,
  viewMode: schedule.ViewMode,
  isOrganizationQuickLink: false,
});

const toViewRow = (
  { scheduleViewKey, abbreviation }: EntryScheduleView,
  viewType: ScheduleViewType | undefined,
): ViewData => ({
  key: scheduleViewKey,
  name: abbreviation,
  scheduleKey: scheduleViewKey,
  viewType,
  supportedViewTypes: [ScheduleViewTypes.ByStaff, ScheduleViewTypes.ByTask],
  isScheduleView: true,
});

const toLinkRow = (link: QuickLinkCollection['Links'][number]): ViewData => ({
  key: link.Label,
  name: link.Label,
  scheduleKey: link.ScheduleKey,
  viewType: link.ScheduleViewType,
  supportedViewTypes: link.SupportedViewTypes,
  isWebView: false,
  isOrganizationQuickLink: link.IsOrganizationQuickLink,
  linkKey: link.LinkKey,
  publicUrl: link.PublicUrl,
  hasMultipleTimeZones: link.HasMultipleTimeZones,
});
