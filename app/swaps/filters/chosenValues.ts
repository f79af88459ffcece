import { FilterType } from 'app/foundation/sharedTypes';
import type { FilterSelection, FilterValue, TagFilterValue } from '../state';

export type AnyFilterValue = FilterValue<string | number>;

const lists = {
  [FilterType.Staff]: 'staffFilters',
  [FilterType.StaffTag]: 'staffTagFilters',
  [FilterType.Task]: 'taskFilters',
  [FilterType.TaskTag]: 'taskTagFilters',
  [FilterType.ScheduleView]: 'scheduleViewFilters',
  [FilterType.AvailableShiftType]: 'availableShiftTypeFilters',
} as const satisfies Record<FilterType, keyof FilterSelection>;

/** What is chosen on one of the filter's pages: values, and the tags that stand for several of them. */
export interface ChosenTypes {
  type: FilterType;
  tagType?: FilterType.StaffTag | FilterType.TaskTag;
}

interface Chosen {
  values: readonly AnyFilterValue[];
  tags: readonly TagFilterValue[];
}

export const getChosen = (selection: FilterSelection, { type, tagType }: ChosenTypes): Chosen => ({
  values: selection[lists[type]],
  tags: tagType === undefined ? [] : selection[lists[tagType]],
});

/** A value and a tag may have the same key. */
export const isChosen = (selection: FilterSelection, type: FilterType, { key }: AnyFilterValue) =>
  getChosen(selection, { type }).values.some((value) => value.key === key);

/** What was chosen last comes first: there is little room to show it. */
export function toggleValue(
  selection: FilterSelection,
  type: FilterType,
  value: AnyFilterValue,
): FilterSelection {
  const { values } = getChosen(selection, { type });
  const others = values.filter(({ key }) => key !== value.key);
  const isNew = others.length === values.length;
  return { ...selection, [lists[type]]: isNew ? [value, ...values] : others };
}

export function withoutChosen(
  selection: FilterSelection,
  { type, tagType }: ChosenTypes,
): FilterSelection {
  const withoutValues = { ...selection, [lists[type]]: [] };
  return tagType === undefined ? withoutValues : { ...withoutValues, [lists[tagType]]: [] };
}
