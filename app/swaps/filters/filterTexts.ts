import { FilterType } from 'app/foundation/sharedTypes';
import type { FilterValue, TagFilterValue } from '../state';

interface Words {
  title: string;
  none: string;
  one: string;
  many: string;
}

const staff = { none: 'All Staff', one: 'Staff', many: 'Staff' };
const tasks = { none: 'All Tasks', one: 'Task', many: 'Tasks' };

const words: Record<FilterType, Words> = {
  [FilterType.Staff]: { ...staff, title: 'Staff' },
  [FilterType.StaffTag]: { ...staff, title: 'Staff Tags' },
  [FilterType.Task]: { ...tasks, title: 'Task' },
  [FilterType.TaskTag]: { ...tasks, title: 'Task Tags' },
  [FilterType.ScheduleView]: {
    title: 'Schedule Views',
    none: 'All Schedule Views',
    one: 'Schedule View',
    many: 'Schedule Views',
  },
  [FilterType.AvailableShiftType]: { title: '', none: 'All Types', one: 'Type', many: 'Types' },
};

/** Empty for a kind that is newer than this app. */
export const getTitleForFilterType = (type: FilterType): string => words[type]?.title ?? '';

/** A tag counts for all whom it stands for, and nobody counts twice. */
export function getResourceSize(
  values: readonly FilterValue<string | number>[],
  tags: readonly TagFilterValue[] = [],
): number {
  const tagged = tags.flatMap(({ resources }) => resources?.keys ?? []);
  return new Set([...tagged, ...values.map(({ key }) => key)]).size;
}

/** Such as "All Staff" or "2 Tasks". */
export function countSelectedFilter(
  type: FilterType,
  values: readonly FilterValue<string | number>[],
  tags: readonly TagFilterValue[] = [],
): string {
  const { none, one, many } = words[type];
  if (values.length + tags.length === 0) return none;
  const count = getResourceSize(values, tags);
  return `${count} ${count === 1 ? one : many}`;
}
