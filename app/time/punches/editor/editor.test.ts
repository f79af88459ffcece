import { countGaps } from 'app/foundation/records';
import {
  DstSelectionType,
  type TimeClockTabAccessType,
  TimePunchNoteRequirementType,
} from 'app/foundation/sharedTypes';
import { DismissibleAlert } from 'app/kit';
import type { SelectedCompany } from 'app/session/companies';
import type { EditTimePunchEvent, WallText } from '../../state';
import { type ManagedPunchesAnswer, projectTimePunchItems } from '../managedPunches';
import {
  atTime,
  findAttestationChange,
  findClockNotesRequired,
  findMissing,
  findTaskChange,
  isNoteRequired,
  onDay,
} from './punchRules';
import { askForDst } from './saving/askForDst';
import { findChange } from './saving/findChange';
import { toPunchBody } from './saving/toPunchBody';
import { wasSaved } from './saving/wasSaved';

const wall = (text: string) => text as WallText;
const START = wall('2027-03-14T02:30:00');
const DAY = wall('2027-03-14');
const NIGHT_END = '2027-03-14T07:00:00';
const regular = { TaskKey: 'regular', Abbreviation: 'REG' };
const training = { TaskKey: 'training', Abbreviation: 'TRN' };
const punch: EditTimePunchEvent = {
  scheduleEntryKey: 'shift',
  staffMemberKey: 'owen',
  scheduleTask: { TaskKey: 'icu', Abbreviation: 'ICU' },
  timeClockTask: regular,
  effectiveStartDateTimeLocal: START,
  isStruck: false,
};
const sent = {
  CompanyKey: 'north',
  ScheduleEntryKey: 'shift',
  StaffMemberKey: 'owen',
  ScheduleTaskKey: 'icu',
  TimeClockTaskKey: 'regular',
  EffectiveStartDateTimeLocal: START,
  EffectiveEndDateTimeLocal: null,
  IsStruck: false,
};
const dstOptions = {
  StartDstSelection: DstSelectionType.Before,
  EndDstSelection: DstSelectionType.After,
};

describe('the service is told of', () => {
  test.each([
    { name: 'a new punch without an end', given: {}, body: {} },
    { name: 'an end that was emptied', given: { effectiveEndDateTimeLocal: wall('') }, body: {} },
    {
      name: 'an edit, with its notes and its reason',
      given: {
        timePunchEventKey: 7,
        timePunchEventRequestKey: 9,
        effectiveEndDateTimeLocal: START,
        reasonCode: 'Forgot',
        timeClockReasonCodeKey: 3,
        note: '',
        clockInNote: 'in',
        clockOutNote: null,
        timePunchAttestationMessageKey: 31,
      },
      body: {
        TimePunchEventKey: 7,
        TimePunchEventRequestKey: 9,
        EffectiveEndDateTimeLocal: START,
        ReasonCodeKey: 3,
        Note: '',
        ClockInNote: 'in',
        TimePunchAttestationMessageKey: 31,
      },
    },
    {
      name: 'which of two equal times is meant',
      given: { dstOptions },
      body: { DstOptions: dstOptions },
    },
    {
      name: 'no place and no override that were only shown',
      given: { location: { Name: 'East Wing' }, mealBreakOverride: { Name: 'Emergency' } },
      body: {},
    },
    {
      name: 'a place and an override that were chosen',
      given: { location: { Name: 'East Wing' } },
      chosen: { selectedLocationKey: 'west', selectedMealBreakOverrideKey: 2 },
      body: { LocationKey: 'west', MealBreakOverrideKey: 2 },
    },
  ])('$name', ({ given, chosen, body }) => {
    const text = JSON.stringify(toPunchBody('north', { ...punch, ...given }, chosen));
    expect(JSON.parse(text)).toEqual({ ...sent, ...body });
  });
});

test.each([
  { name: 'another day', time: onDay(START, '2027-03-15', NIGHT_END), is: '2027-03-15T02:30:00' },
  {
    name: 'midnight',
    time: onDay('2027-03-14T00:00', '2027-03-15', NIGHT_END),
    is: '2027-03-15T00:00:00',
  },
  {
    name: 'the end of the assignment, for a first one,',
    time: onDay(undefined, '2027-03-15', NIGHT_END),
    is: '2027-03-15T07:00:00',
  },
  {
    name: 'a day without a time, where nobody has said one,',
    time: onDay('2027-03-14', '2027-03-15'),
    is: '2027-03-15',
  },
  {
    name: 'a time that the phone may lack',
    time: atTime('2:05', START),
    is: '2027-03-14T02:05:00',
  },
])('$name is kept as the company’s clocks show it', ({ time, is }) => {
  expect(time).toBe(is);
});

test.each([
  { name: 'the only task is taken', task: undefined, allowed: [regular], change: regular },
  { name: 'nobody picks one of two', task: undefined, allowed: [regular, training] },
  { name: 'an allowed one stays', task: training, allowed: [regular, training] },
  { name: 'one that isn’t allowed goes', task: training, allowed: [regular], change: null },
  { name: 'without a list it stays', task: training, allowed: [] },
  { name: 'nobody picks what is left beside a gap', task: undefined, allowed: [regular, null] },
  { name: 'one that may be in the gap stays', task: training, allowed: [regular, null] },
])('$name', ({ task, allowed, change }) => {
  const expected = change === undefined ? undefined : { timeClockTask: change ?? undefined };
  expect(findTaskChange(task, countGaps(allowed))).toEqual(expected);
});

test.each([
  { name: 'a task with the same text leaves it', chosen: training, agreedTo: 31, message: 31 },
  {
    name: 'one with another text does not',
    chosen: training,
    agreedTo: 31,
    message: 32,
    goes: true,
  },
  { name: 'nor does one without a text', chosen: training, agreedTo: 31, goes: true },
  { name: 'nor the way back', chosen: regular, agreedTo: 32, message: 31, goes: true },
  { name: 'a text that was rewritten since stays', chosen: regular, agreedTo: 31, message: 33 },
  { name: 'nobody has agreed', chosen: training, message: 32 },
])('what was agreed to: $name', ({ chosen, agreedTo, message, goes = false }) => {
  const loaded = { ...punch, timePunchAttestationMessageKey: 31 };
  const edited = { ...punch, timeClockTask: chosen, timePunchAttestationMessageKey: agreedTo };
  expect(findAttestationChange(edited, message, loaded) !== undefined).toBe(goes);
});

const nothing = {
  isReasonCodeRequired: false,
  isNoteRequired: false,
  isClockInNoteRequired: false,
  isClockOutNoteRequired: false,
  isLocationRequired: false,
};

test.each([
  { name: 'a task and a start' },
  { name: 'no task', given: { timeClockTask: undefined }, missing: 'Select a time task' },
  {
    name: 'no start',
    given: { effectiveStartDateTimeLocal: undefined },
    missing: 'Select an in time',
  },
  {
    name: 'no time at its start',
    given: { effectiveStartDateTimeLocal: DAY },
    missing: 'Select an in time',
  },
  {
    name: 'no time at its end',
    given: { effectiveEndDateTimeLocal: DAY },
    missing: 'Select an out time',
  },
  { name: 'no reason', needs: { isReasonCodeRequired: true }, missing: 'Select a reason code' },
  { name: 'a note of blanks', given: { note: ' ' }, needs: { isNoteRequired: true } },
  {
    name: 'a clock note of blanks',
    given: { clockInNote: ' ' },
    needs: { isClockInNoteRequired: true },
    missing: 'Enter a clock in note',
  },
  { name: 'no place', needs: { isLocationRequired: true }, missing: 'Select a location' },
  {
    name: 'a place of its own',
    given: { location: { Name: 'East' } },
    needs: { isLocationRequired: true },
  },
])('a punch with $name still needs: $missing', ({ given, needs, missing }) => {
  expect(findMissing({ ...punch, ...given }, { ...nothing, ...needs })).toBe(missing);
});

test.each([
  { requirement: TimePunchNoteRequirementType.None, access: 4, isRequired: false },
  { requirement: TimePunchNoteRequirementType.UsersOnly, access: 3, isRequired: false },
  { requirement: TimePunchNoteRequirementType.UsersOnly, access: 5, isRequired: true },
  { requirement: TimePunchNoteRequirementType.All, access: 0, isRequired: true },
])('$requirement asks those with access $access for a note: $isRequired', (given) => {
  const profile = { TimeClockTabAccessTypeKey: given.access as TimeClockTabAccessType };
  const company = { TimePunchNoteRequirementTypeKey: given.requirement };
  expect(isNoteRequired(company, profile)).toBe(given.isRequired);
});

test.each([
  { time: '07:15', isRequired: false },
  { time: '07:16', isRequired: true },
  { time: '06:00', isRequired: false },
])('a clock-in at $time, 15 minutes being late, needs a note: $isRequired', (given) => {
  const entry = {
    StartDateTimeLocal: '2027-03-14T07:00:00',
    TimeClockNoteThresholds: { LateClockInThreshold: 15, EarlyClockInThreshold: 0 },
  };
  const time = wall(`2027-03-14T${given.time}:00`);
  const late = { ...punch, effectiveStartDateTimeLocal: time };
  expect(findClockNotesRequired(late, entry).isClockInNoteRequired).toBe(given.isRequired);
});

const { Unset, Before, After } = DstSelectionType;

test.each([
  { name: 'after: so was the end', answers: ['ok'], start: After, end: After },
  { name: 'before: the end may be either', answers: ['cancel', 'ok'], start: Before, end: After },
  { name: 'not said: nothing is guessed', answers: ['closed'], start: Unset, end: Unset },
] as const)('the start was $name', async ({ answers, start, end }) => {
  const ask = jest.spyOn(DismissibleAlert, 'ask').mockReset();
  for (const answer of answers) ask.mockResolvedValueOnce(answer);
  const both = { IsStartTimeAmbiguous: true, IsEndTimeAmbiguous: true };
  const twice = { ...punch, effectiveEndDateTimeLocal: START };
  expect(await askForDst(both, twice, {} as SelectedCompany)).toEqual({
    StartDstSelection: start,
    EndDstSelection: end,
  });
  expect(ask).toHaveBeenCalledTimes(answers.length);
});

describe('after a lost answer', () => {
  type Items = ManagedPunchesAnswer['items'];
  const listOf = (items: Items, missing = 0) => ({
    items: projectTimePunchItems({
      items: items.map((item) => ({ taskKey: 'regular', ...item })),
      tasks: { regular: { taskKey: 'regular', name: 'Regular', abbreviation: 'REG' } },
    }),
    missing,
  });
  const asSent = { effectiveStartDateTimeLocal: START };
  const other = { effectiveStartDateTimeLocal: wall('2027-03-14T09:00:00') };
  const edit = { timePunchEventKey: 7 };

  test.each<{
    name: string;
    given?: object;
    before?: Items;
    now: Items;
    missing?: number;
    is?: boolean;
  }>([
    { name: 'a new one may be what can’t be shown', before: [], now: [], missing: 1 },
    {
      name: 'a new one is there',
      before: [],
      now: [{ timePunchEventRequestKey: 1, ...asSent }],
      is: true,
    },
    {
      name: 'its note lacks a blank',
      given: { note: 'Forgot ' },
      before: [],
      now: [{ timePunchEventRequestKey: 1, ...asSent, note: 'Forgot' }],
      is: true,
    },
    {
      name: 'a new one may be what the service made of it',
      before: [],
      now: [{ timePunchEventRequestKey: 1, ...other }],
    },
    {
      name: 'one like it was there before',
      before: [{ timePunchEventRequestKey: 1, ...asSent }],
      now: [{ timePunchEventRequestKey: 1, ...asSent }],
      is: false,
    },
    {
      name: 'the edited one has changed',
      given: edit,
      before: [{ ...edit, ...other }],
      now: [{ ...edit, ...asSent }],
      is: true,
    },
    {
      name: 'the edited one is as it was',
      given: edit,
      before: [{ ...edit, ...other }],
      now: [{ ...edit, ...other }],
      is: false,
    },
    {
      name: 'the list doesn’t show what was changed',
      given: edit,
      before: [{ ...edit, ...asSent }],
      now: [{ ...edit, ...asSent }],
    },
    { name: 'nobody knows what was there', now: [] },
  ])('$name: $is', ({ given, before, now, missing, is }) => {
    const body = toPunchBody('north', { ...punch, ...given });
    expect(wasSaved(body, before && listOf(before), listOf(now, missing))).toBe(is);
  });
});

describe('what others have put right since an editing began', () => {
  const later = wall('2027-03-14T03:30:00');
  const note = 'Badge left at home';
  test.each<{ name: string; own?: object; others?: object; made?: object; untouched?: object }>([
    { name: 'nothing', own: { note } },
    {
      name: 'the same',
      own: { effectiveStartDateTimeLocal: later },
      others: { effectiveStartDateTimeLocal: `${later}.000` },
    },
    {
      name: 'another part',
      own: { note },
      others: { timeClockTask: training },
      made: { timeClockTask: training },
      untouched: { timeClockTask: training },
    },
    {
      name: 'the same part otherwise',
      own: { note },
      others: { note: 'Called in' },
      made: { note: 'Called in' },
      untouched: {},
    },
    { name: 'an empty note', others: { note: '' } },
  ])('$name', ({ own, others, made, untouched }) => {
    const change = findChange(punch, { ...punch, ...own }, { ...punch, ...others });
    expect(change).toEqual(made && { made, untouched });
  });
});
