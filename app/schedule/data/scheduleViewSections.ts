import {
  type ScheduleViewSection,
  type ScheduleViewType,
  ScheduleViewTypes,
  StandardViewKeys,
  type ViewData,
} from '../state/scheduleViews';
import type { QuickLinkDto, ScheduleViewsByUserAnswer } from './apiTypes';

const { ByStaff, ByTask, RealTime } = ScheduleViewTypes;

/** Every schedule that a person may have on Home, as the service groups them. */
export function buildScheduleViewSections(
  answer: ScheduleViewsByUserAnswer = {},
): ScheduleViewSection[] {
  const { standardViews, links, nurseViews } = answer;
  const sections: ScheduleViewSection[] = [];
  if (standardViews?.length && links) {
    sections.push({ title: 'Standard Views', key: 1, data: orderStandardViews(standardViews) });
    for (const collection of links.data ?? []) {
      sections.push({
        title: collection.name,
        key: collection.linkCollectionSectionKey,
        data: (collection.links ?? []).map(toLinkRow),
      });
    }
  }
  if (nurseViews?.length) {
    const data = nurseViews.map(({ abbreviation, scheduleViewKey, scheduleKey }) => ({
      name: abbreviation,
      key: scheduleViewKey,
      isScheduleView: true,
      supportedViewTypes: [ByStaff, ByTask],
      scheduleKey,
    }));
    sections.push({ title: 'Nurse Views', key: 2, data });
  }
  return sections;
}

/** One's own schedule comes first, and the one by staff and the one by task become one. */
function orderStandardViews(
  views: NonNullable<ScheduleViewsByUserAnswer['standardViews']>,
): ViewData[] {
  const isOwn = ({ key }: ViewData) => key === StandardViewKeys.MySchedule;
  const rows = views.map(
    ({ key, name, isWebView, scheduleKey }): ViewData => ({
      key,
      name: name ?? '',
      isWebView,
      scheduleKey,
    }),
  );
  const ordered = [...rows.filter(isOwn), ...rows.filter((row) => !isOwn(row))];

  const typeOf = (row: ViewData) => WHOLE_SCHEDULE.get(row.key ?? '');
  const supportedViewTypes = [ByStaff, ByTask].filter((type) =>
    ordered.some((row) => typeOf(row) === type),
  );
  return ordered.flatMap((row) => {
    const type = typeOf(row);
    if (type === undefined) return [row];
    if (type !== supportedViewTypes[0]) return [];
    const { Schedule } = StandardViewKeys;
    return [{ name: 'Schedule', key: Schedule, isWebView: false, supportedViewTypes }];
  });
}

const WHOLE_SCHEDULE = new Map<string, ScheduleViewType>([
  [StandardViewKeys.ScheduleByStaff, ByStaff],
  [StandardViewKeys.ScheduleByTask, ByTask],
]);

function toLinkRow(link: QuickLinkDto): ViewData {
  const types = link.supportedViewTypes ?? [];
  const standardTypes = link.isOrganizationQuickLink ? [ByTask, RealTime] : [];
  return { ...link, supportedViewTypes: types.length > 0 ? types : standardTypes };
}
