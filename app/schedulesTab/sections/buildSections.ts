import { countGaps } from 'app/foundation/records';
import type {
  CollectedLink,
  EntryScheduleView,
  QuickLinkCollection,
  ScheduleViewsAnswer,
} from 'app/schedule/state';
import { type ScheduleViewType, ScheduleViewTypes, type ViewData } from 'app/schedule/state';

/** What the company calls its schedules, and which there are. */
interface ScheduleListAnswer {
  Name?: string;
  Schedules?: (ScheduleDto | null)[];
}

interface ScheduleDto {
  Key: string;
  Name: string;
  IsWebView?: boolean;
  ViewType?: ScheduleViewType;
  ViewMode?: number | string;
  SupportedViewTypes?: ScheduleViewType[];
  ScheduleKey?: string;
}

export interface ScheduleSection {
  /** Stays when another section comes in above it. */
  key: string;
  title: string;
  data: ViewData[];
  /** So many more are there, but can't be shown. */
  missing?: number;
  /** Of a link collection that has a page of its own, in place of rows here. */
  linkList?: ViewData[];
}

interface Answers {
  scheduleList: ScheduleListAnswer | null;
  scheduleViews?: ScheduleViewsAnswer;
  links: {
    data: (QuickLinkCollection | null)[];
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
  const schedules = readRows(Schedules, toScheduleRow);
  const { scheduleViews, viewType } = answers.scheduleViews ?? {};
  const views = readRows(scheduleViews, (view) => toViewRow(view, viewType));
  const collections = countGaps(answers.links.data);
  const linkSections = collections.items.map(({ Name: title, Links }, index): ScheduleSection => {
    // Two collections may have one name, and share links.
    const key = `collection ${index}`;
    const { data, missing } = readRows(Links, toLinkRow);
    return answers.links.isExpandedMobileLinkCollectionNavigation
      ? { key, title, data: [], linkList: data, missing }
      : { key, title, data, missing };
  });

  const links = linkSections.flatMap(({ data, linkList = data }) => linkList);
  const rows = [...schedules.data, ...views.data, ...links];
  const recent = recentlyViewed.flatMap(
    (viewed) => rows.find(({ scheduleKey }) => scheduleKey === viewed) ?? [],
  );
  return [
    ...sectionOf('schedules', Name, schedules),
    ...sectionOf('views', 'Schedule Views', views),
    ...sectionOf('recent', 'Recently Viewed', { data: recent }),
    ...linkSections,
    ...sectionOf('collections', '', { data: [], missing: collections.missing }),
  ];
}

type Rows = Pick<ScheduleSection, 'data' | 'missing'>;

/** Without a name nobody could tell what a row would open. */
function readRows<Dto>(list: (Dto | null)[] | undefined, toRow: (dto: Dto) => ViewData): Rows {
  const { items, missing } = countGaps(
    list?.map((dto) => dto && toRow(dto)),
    ({ name }) => name,
  );
  return { data: items, missing };
}

const sectionOf = (key: string, title: string, { data, missing }: Rows): ScheduleSection[] =>
  data.length || missing ? [{ key, title, data, missing }] : [];

const toScheduleRow = (schedule: ScheduleDto): ViewData => ({
  key: schedule.Key,
  name: schedule.Name,
  scheduleKey: schedule.ScheduleKey ?? schedule.Key,
  viewType: schedule.ViewType,
  // Only links tell who is working now.
  supportedViewTypes: schedule.SupportedViewTypes?.filter(
    (type) => type !== ScheduleViewTypes.RealTime,
  ),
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

const toLinkRow = (link: CollectedLink): ViewData => ({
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
