import { type ManagedPunchesAnswer, projectTimePunchItems } from '../managedPunches';
import { groupPunches } from './groupPunches';

type Item = ManagedPunchesAnswer['items'][number];

const recorded: Item = { timePunchEventKey: 1, note: 'recorded' };
const missing: Item = { note: 'missing' };
const at = (hour: string) => `2027-03-14T${hour}:00:00` as Item['effectiveStartDateTimeLocal'];
const edit = (note: string, start = '07'): Item => ({
  timePunchEventKey: 1,
  timePunchEventRequestKey: note,
  effectiveStartDateTimeLocal: at(start),
  note,
});
const added = (note: string): Item => ({ timePunchEventRequestKey: note, note });

test.each([
  { name: 'nothing', items: [], groups: [] },
  { name: 'a missing punch', items: [missing], groups: ['missing: missing'] },
  {
    name: 'edits after their punch, the earlier first',
    items: [edit('late', '09'), edit('early', '08'), recorded],
    groups: ['beingEdited: recorded, early, late'],
  },
  {
    name: 'new ones together, in the place of the first',
    items: [added('one'), recorded, added('two')],
    groups: ['asked: one, two', 'recorded: recorded'],
  },
  {
    name: 'what was asked for beside the punch that is still missing',
    items: [missing, added('one')],
    groups: ['missing: missing', 'asked: one'],
  },
  {
    name: 'an edit whose punch isn’t in the answer',
    items: [edit('alone')],
    groups: ['asked: alone'],
  },
])('the list shows $name', ({ items, groups }) => {
  expect(
    groupPunches(projectTimePunchItems({ items })).map(
      ({ kind, punches }) => `${kind}: ${punches.map(({ Note }) => Note).join(', ')}`,
    ),
  ).toEqual(groups);
});

test('a punch has its task and reason where the answer knows them', () => {
  const style = { colorForegroundHex: '#fff', colorBackgroundHex: '#000' };
  const [known, unknown] = projectTimePunchItems({
    items: [
      { taskKey: 'regular', timeClockReasonCodeKey: 3 },
      { taskKey: 'gone', timeClockReasonCodeKey: 4 },
    ],
    tasks: { regular: { taskKey: 'regular', name: 'Regular', abbreviation: 'REG', style } },
    timeClockReasonCodes: { 3: { code: 'Forgot to Clock' } },
  });
  expect(known).toMatchObject({
    TimePunchTask: {
      TaskKey: 'regular',
      Abbreviation: 'REG',
      Style: { ColorBackgroundHex: '#000' },
    },
    TimeClockReasonCode: 'Forgot to Clock',
  });
  expect(unknown).toMatchObject({ TimePunchTask: undefined, TimeClockReasonCode: undefined });
});
