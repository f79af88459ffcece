import { FilterType, ResourceType } from 'app/foundation/sharedTypes';
import { taskCalled } from '../../testRequests';
import { filterTasks, readTaskFilterOptions } from './taskFilter';

const tag = (key: number, categoryKey: number, label: string, ...keys: string[]) => ({
  key,
  label,
  category: `Category ${categoryKey}`,
  categoryKey,
  resources: { keys },
});

const options = readTaskFilterOptions({
  filters: [
    {
      filterType: FilterType.TaskTag,
      filterValues: [
        tag(1, 1, 'Paid', 'Vacation', 'Day'),
        tag(2, 1, 'Full pay', 'Vacation', 'Day'),
        tag(3, 2, 'Whole days', 'Vacation', 'Leave'),
        tag(4, 2, 'Halves'),
      ],
    },
    {
      filterType: FilterType.ScheduleView,
      filterValues: [
        {
          key: 1,
          label: 'ICU',
          resources: [
            { type: ResourceType.Staff, keys: ['Leave'] },
            { type: ResourceType.Task, keys: ['Day', 'Night'] },
          ],
        },
        { key: 2, label: 'Offices', resources: null },
      ],
    },
  ],
});
const tasks = ['Vacation', 'Leave', 'Day'].map((name) => taskCalled(name));

test.each([
  ['nothing leaves all', [], ['Vacation', 'Leave', 'Day']],
  ['tags of one category add up', ['Paid', 'Full pay'], ['Vacation', 'Day']],
  ['one of each category is enough', ['Paid', 'Full pay', 'Whole days'], ['Vacation']],
  ['a tag without tasks leaves none', ['Paid', 'Halves'], []],
  ['a view is told from the tag with its number', ['ICU'], ['Day']],
  ['views and tags have to agree', ['ICU', 'Whole days'], []],
  ['a view without tasks leaves none', ['Offices'], []],
])('%s', (_, labels, left) => {
  const ticked = options.filter(({ Label }) => labels.includes(Label));
  expect(filterTasks(tasks, ticked).map(({ Task }) => Task.Name)).toEqual(left);
});
