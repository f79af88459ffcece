import type { Rota } from '../hospital/hospital.ts';
import type { Task } from '../hospital/tasks.ts';
import { viewsOf } from '../schedule/views.ts';

const FilterType = { taskTag: 3, scheduleView: 4 } as const;
const TASKS = 1;

const TAGS: { label: string; category: string; isFor: (task: Task) => boolean }[] = [
  { category: 'Kind', label: 'Days Off', isFor: ({ isCredit }) => !isCredit },
  { category: 'Kind', label: 'Shifts', isFor: ({ isCredit }) => isCredit },
  { category: 'Hours', label: 'Whole Days', isFor: ({ start }) => start === undefined },
  {
    category: 'Hours',
    label: 'Nights',
    isFor: ({ start, end }) => !!start && !!end && end < start,
  },
];

/** By what people can narrow down the tasks that they ask for. */
export function taskFilters(rota: Rota) {
  const keysWhere = (isFor: (task: Task) => boolean) =>
    rota.tasks.filter(isFor).map(({ taskKey }) => taskKey);
  return {
    filters: [
      {
        filterType: FilterType.taskTag,
        filterValues: TAGS.map(({ category, label, isFor }, index) => ({
          key: index + 1,
          label,
          category,
          categoryKey: category === 'Kind' ? 1 : 2,
          style: { colorForegroundHex: 'FFFFFF', colorBackgroundHex: '2F7D32' },
          resources: { keys: keysWhere(isFor) },
        })),
      },
      {
        filterType: FilterType.scheduleView,
        filterValues: viewsOf(rota).map(({ scheduleViewKey, abbreviation }) => ({
          key: scheduleViewKey,
          label: abbreviation,
          resources: [{ type: TASKS, keys: keysWhere(({ unit }) => unit === abbreviation) }],
        })),
      },
    ],
  };
}
