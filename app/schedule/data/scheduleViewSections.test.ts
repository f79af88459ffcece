import type { ScheduleViewsByUserAnswer } from '../state';
import { buildScheduleViewSections } from './scheduleViewSections';

const standard = (...keys: string[]) => keys.map((key) => ({ key, name: key }));
const links = { data: [] };

test.each<[string, ScheduleViewsByUserAnswer, string]>([
  [
    'one’s own schedule first, and the two of everybody as one',
    {
      standardViews: standard('SwapMarket', 'ScheduleByTask', 'ScheduleByStaff', 'MySchedule'),
      links,
    },
    'Standard Views: MySchedule, SwapMarket, Schedule 1 2',
  ],
  [
    'only by task',
    { standardViews: standard('ScheduleByTask'), links },
    'Standard Views: Schedule 2',
  ],
  [
    'links with and without ways to order them',
    {
      standardViews: standard('MySchedule'),
      links: {
        data: [
          {
            name: 'Wards',
            linkCollectionSectionKey: 'w',
            links: [
              { name: 'ICU', linkKey: '1', supportedViewTypes: [3] },
              { name: 'All', linkKey: '2', isOrganizationQuickLink: true },
              { name: 'Old', linkKey: '3', supportedViewTypes: [] },
            ],
          },
        ],
      },
    },
    'Standard Views: MySchedule; Wards: ICU 3, All 2 3, Old',
  ],
  [
    'nurse views alone where links are missing',
    {
      standardViews: standard('MySchedule'),
      nurseViews: [{ abbreviation: 'ICU', scheduleViewKey: 'n' }],
    },
    'Nurse Views: ICU 1 2',
  ],
  [
    'nothing that lacks its name',
    {
      standardViews: [...standard('MySchedule'), {} as never],
      links: { data: [{ name: 'Wards', linkCollectionSectionKey: 'w', links: [{} as never] }] },
      nurseViews: [{} as never],
    },
    'Standard Views: MySchedule, 1 missing; Wards: , 1 missing; Nurse Views: , 1 missing',
  ],
  ['nothing for an empty answer', {}, ''],
])('%s', (_, answer, expected) => {
  const told = buildScheduleViewSections(answer).map(({ title, data, missing }) => {
    const rows = data.map((view) => [view.name, ...(view.supportedViewTypes ?? [])].join(' '));
    return `${title}: ${rows.join(', ')}${missing ? `, ${missing} missing` : ''}`;
  });
  expect(told.join('; ')).toBe(expected);
});
