import { myScheduleView, ScheduleViewTypes, type ViewData } from '../state';
import { getDisplayByOptions } from './homeOptions';

const { ByStaff, ByTask, RealTime } = ScheduleViewTypes;
const all = [ByStaff, ByTask, RealTime];

test.each<[string, ViewData, string]>([
  ['a link', { linkKey: 'l', supportedViewTypes: [ByTask, RealTime] }, 'Default, Task, Real Time'],
  [
    'an organisation’s link',
    { linkKey: 'l', supportedViewTypes: all, isOrganizationQuickLink: true },
    'Default, Task, Real Time',
  ],
  [
    'an organisation’s link with tasks by default only',
    {
      linkKey: 'l',
      supportedViewTypes: all,
      isOrganizationQuickLink: true,
      isTaskDisplaysFromDefaultOnlyEnabled: true,
    },
    'Default, Staff, Task, Real Time',
  ],
  ['everybody’s schedule', { key: 'Schedule', supportedViewTypes: all }, 'Default, Staff, Task'],
  ['another standard view', { key: 'DailySchedule' }, 'Default, Staff, Task'],
  ['one’s own schedule', myScheduleView, 'Default, Staff, Task'],
])('%s is displayed by %3$s', (_, view, expected) => {
  const options = getDisplayByOptions(view, 'Task');
  expect(options.map(({ label }) => label).join(', ')).toBe(expected);
  expect(options.filter(({ isSelected }) => isSelected)).toMatchObject([{ value: 'Task' }]);
});
