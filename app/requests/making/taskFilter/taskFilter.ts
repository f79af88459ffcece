import { FilterType, ResourceType } from 'app/foundation/sharedTypes';
import { projectTagFilterValueToTag, type TagFilterValue, type TagRecord } from 'app/kit';
import { groupBy } from 'es-toolkit/array';
import type { RequestTask } from '../../state';

/** A tag, or a schedule view, with the tasks that it stands for. */
export interface TaskFilterOption extends TagRecord {
  isScheduleView?: boolean;
  taskKeys: readonly string[];
}

type Key = number | string;

interface ScheduleViewValue {
  key: Key;
  label: string;
  resources?: readonly { type: ResourceType; keys?: readonly Key[] | null }[] | null;
}
type TaskTagValue = TagFilterValue & { resources?: { keys?: readonly Key[] | null } | null };

/** As the service answers: it may know of other kinds as well. */
interface TaskFilterAnswer {
  filters?:
    | readonly (
        | {
            filterType: FilterType.ScheduleView;
            filterValues?: readonly ScheduleViewValue[] | null;
          }
        | { filterType: FilterType.TaskTag; filterValues?: readonly TaskTagValue[] | null }
      )[]
    | null;
}

/** Schedule views come first, as one more category. */
export function readTaskFilterOptions(answer: TaskFilterAnswer | null): TaskFilterOption[] {
  const groups = answer?.filters ?? [];
  const views = groups.find((group) => group.filterType === FilterType.ScheduleView);
  const tags = groups.find((group) => group.filterType === FilterType.TaskTag);
  return [
    ...(views?.filterValues ?? []).map(({ key, label, resources }) => ({
      TagKey: `view ${key}`,
      Label: label,
      Category: 'Schedule Views',
      isScheduleView: true,
      taskKeys: (resources ?? [])
        .filter(({ type }) => type === ResourceType.Task)
        .flatMap(({ keys }) => (keys ?? []).map(String)),
    })),
    ...(tags?.filterValues ?? []).map((value) => ({
      ...projectTagFilterValueToTag(value),
      // Views and tags are numbered apart.
      TagKey: `tag ${value.key}`,
      taskKeys: (value.resources?.keys ?? []).map(String),
    })),
  ];
}

/** Those that one of the ticked options stands for, in each category that has any. */
export function filterTasks(
  tasks: readonly RequestTask[],
  ticked: readonly TaskFilterOption[],
): RequestTask[] {
  const categories = Object.values(
    groupBy(ticked, ({ CategoryKey, isScheduleView }) =>
      isScheduleView ? 'views' : `tags ${CategoryKey}`,
    ),
  );
  return tasks.filter(({ Task }) =>
    categories.every((options) =>
      options.some(({ taskKeys }) => taskKeys.includes(String(Task.TaskKey))),
    ),
  );
}
