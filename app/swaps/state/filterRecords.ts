import { type FilterType, ResourceType, type SwapMarketSwapType } from 'app/foundation/sharedTypes';
import type { StyleDto } from 'app/schedule/state';

/** A value to filter by, as the service's filter options hold it. */
export interface FilterValue<Key = string> {
  key: Key;
  label: string;
  /** Of a tag: stands before its label. */
  category?: string | null;
  style?: StyleDto | null;
  /** Stands for shifts that nobody has yet. */
  isOpenFilter?: boolean;
}

/** Stands for all staff members, or all tasks, that carry it. */
export interface TagFilterValue extends FilterValue {
  resources?: { keys: string[] } | null;
}

interface ScheduleViewFilterValue extends FilterValue {
  resources?: { type: ResourceType; keys: string[] }[] | null;
}

/** What can be chosen, as the service answers. */
export interface FilterGroup {
  filterType: FilterType;
  filterValues: (TagFilterValue & ScheduleViewFilterValue)[];
}

/** All that a person has chosen to filter one list by. */
export interface FilterSelection {
  staffFilters: FilterValue[];
  staffTagFilters: TagFilterValue[];
  taskFilters: FilterValue[];
  taskTagFilters: TagFilterValue[];
  scheduleViewFilters: ScheduleViewFilterValue[];
  /** Only shifts on offer have a type. */
  availableShiftTypeFilters: FilterValue<SwapMarketSwapType>[];
}

export const initialFilter: FilterSelection = {
  staffFilters: [],
  staffTagFilters: [],
  taskFilters: [],
  taskTagFilters: [],
  scheduleViewFilters: [],
  availableShiftTypeFilters: [],
};

export const isApplied = (selection: FilterSelection): boolean =>
  Object.values(selection).some((values) => values.length > 0);

interface KeyOfView {
  key: string;
  /** Of the schedule view that holds it. */
  tagIdentifier: string;
}

/**
 * What a selection comes down to. Each key is there once, and a list only where something of its kind is chosen: it's
 * empty for a tag that nobody carries.
 */
export interface FilterKeys {
  staffFilterKeys?: string[];
  taskFilterKeys?: string[];
  scheduleViewFilterStaffKeys?: KeyOfView[];
  scheduleViewFilterTaskKeys?: KeyOfView[];
  availableShiftTypeKeys?: SwapMarketSwapType[];
}

export function getKeysFromFilter(selection: FilterSelection): FilterKeys {
  const { scheduleViewFilters: views, availableShiftTypeFilters: types } = selection;
  return {
    staffFilterKeys: keysOf(selection.staffFilters, selection.staffTagFilters),
    taskFilterKeys: keysOf(selection.taskFilters, selection.taskTagFilters),
    scheduleViewFilterStaffKeys: keysOfViews(views, ResourceType.Staff),
    scheduleViewFilterTaskKeys: keysOfViews(views, ResourceType.Task),
    availableShiftTypeKeys: types.length ? types.map(({ key }) => key) : undefined,
  };
}

function keysOf(values: FilterValue[], tags: TagFilterValue[]): string[] | undefined {
  if (values.length + tags.length === 0) return undefined;
  const tagged = tags.flatMap(({ resources }) => resources?.keys ?? []);
  return [...new Set([...values.map(({ key }) => key), ...tagged])];
}

function keysOfViews(views: ScheduleViewFilterValue[], type: ResourceType) {
  if (views.length === 0) return undefined;
  return views.flatMap(({ key: tagIdentifier, resources }): KeyOfView[] => {
    const keys = resources?.flatMap((resource) => (resource.type === type ? resource.keys : []));
    return [...new Set(keys)].map((key) => ({ key, tagIdentifier }));
  });
}
