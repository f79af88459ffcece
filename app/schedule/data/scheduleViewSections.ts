import { countGaps } from 'app/foundation/records';
import {
  type ScheduleViewSection,
  type ScheduleViewType,
  ScheduleViewTypes,
  StandardViewKeys,
  type ViewData,
} from '../state/scheduleViews';
import type { QuickLinkDto, ScheduleViewsByUserAnswer, StandardViewDto } from './apiTypes';

const { ByStaff, ByTask, RealTime } = ScheduleViewTypes;

/** Every schedule that a person may have on Home, as the service groups them. */
export function buildScheduleViewSections(
  answer: ScheduleViewsByUserAnswer = {},
): ScheduleViewSection[] {
  const { standardViews, links, nurseViews } = answer;
  const sections: ScheduleViewSection[] = [];
  if (standardViews?.length && links) {
    const { items, missing } = countGaps(standardViews);
    const collections = countGaps(links.data);
    sections.push({
      title: 'Standard Views',
      key: 1,
      data: orderStandardViews(items),
      missing: missing + collections.missing,
    });
    for (const { name: title, linkCollectionSectionKey: key, links: listed } of collections.items) {
      const { items: shown, missing: unread } = countGaps(listed);
      sections.push({ title, key, data: shown.map(toLinkRow), missing: unread });
    }
  }
  if (nurseViews?.length) {
    const { items, missing } = countGaps(nurseViews);
    const data = items.map(({ abbreviation, scheduleViewKey, scheduleKey }) => ({
      name: abbreviation,
      key: scheduleViewKey,
      isScheduleView: true,
      supportedViewTypes: [ByStaff, ByTask],
      scheduleKey,
    }));
    sections.push({ title: 'Nurse Views', key: 2, data, missing });
  }
  return sections;
}

/** One's own schedule comes first, and the one by staff and the one by task become one. */
function orderStandardViews(views: readonly StandardViewDto[]): ViewData[] {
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
