import type { ScheduleViewSection } from '../state/scheduleViews';

/** Only the sections in which something was found. */
export function findScheduleViews(
  sections: ScheduleViewSection[],
  searchText: string,
): ScheduleViewSection[] {
  const wanted = searchText.trim().toLowerCase();
  if (!wanted) return sections;
  return sections
    .map((section) => ({
      ...section,
      data: section.data.filter(({ name }) => name?.toLowerCase().includes(wanted)),
    }))
    .filter(({ data }) => data.length > 0);
}
