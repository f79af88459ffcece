import { buildSections } from './buildSections';

const link = (Label: string, ScheduleKey = Label) => ({
  Label,
  LinkKey: `link ${Label}`,
  ScheduleKey,
});
const LINKS = [
  { Name: 'Wards', LinkCollectionSectionKey: '1', Links: [link('ICU'), link('By Staff', 'staff')] },
  { Name: 'On Call', LinkCollectionSectionKey: '2', Links: [link('Cardiology')] },
];
const ANSWERS = {
  scheduleList: { Name: 'Northfield', Schedules: [{ Key: 'staff', Name: 'Everybody' }] },
  scheduleViews: { scheduleViews: [{ scheduleViewKey: 'view', abbreviation: 'PED' }] },
  links: { data: LINKS },
};
const NOTHING = { scheduleList: {}, scheduleViews: {}, links: { data: [] } };
const EXPANDED = {
  ...ANSWERS,
  links: { data: LINKS, isExpandedMobileLinkCollectionNavigation: true },
};
const WARDS = 'Wards: ICU, By Staff';
const OWN = ['Northfield: Everybody', 'Schedule Views: PED'];

test.each([
  ['nothing viewed yet', ANSWERS, [], [...OWN, WARDS, 'On Call: Cardiology']],
  [
    'the newest first, and a schedule before a link with its key',
    ANSWERS,
    ['Cardiology', 'staff'],
    [...OWN, 'Recently Viewed: Cardiology, Everybody', WARDS, 'On Call: Cardiology'],
  ],
  ['what is gone', ANSWERS, ['gone'], [...OWN, WARDS, 'On Call: Cardiology']],
  [
    'a link that stands on the page of its collection',
    EXPANDED,
    ['ICU'],
    [...OWN, 'Recently Viewed: ICU', 'Wards: ', 'On Call: '],
  ],
  [
    'what lacks its name, or couldn’t be made, only as a number',
    {
      scheduleList: { Name: 'Northfield', Schedules: [{}, null] },
      scheduleViews: { scheduleViews: [{}] },
      links: { data: [{ ...LINKS[1], Links: [{}] }, null] },
    } as never,
    [],
    ['Northfield: 2 more', 'Schedule Views: 1 more', 'On Call: 1 more', ': 1 more'],
  ],
  ['a company without schedules', NOTHING, ['staff'], []],
])('sections with %s', (_, answers, viewed, sections) => {
  const built = buildSections(answers, viewed);
  expect(
    built.map(({ title, data, missing }) => {
      const rows = [...data.map(({ name }) => name), ...(missing ? [`${missing} more`] : [])];
      return `${title}: ${rows.join(', ')}`;
    }),
  ).toEqual(sections);
});

test('only links tell who is working now', () => {
  const types = { SupportedViewTypes: [1, 2, 3] };
  const sections = buildSections(
    {
      scheduleList: { Schedules: [{ Key: 'staff', Name: 'Everybody', ...types }] },
      links: { data: [{ Name: 'Wards', Links: [{ ...link('ICU'), ...types }] }] },
    } as never,
    [],
  );
  expect(sections.map(({ data }) => data[0]?.supportedViewTypes)).toEqual([
    [1, 2],
    [1, 2, 3],
  ]);
});
