import { halvesOf } from './splitHalves';
import { problemOfSplitTime, splitTimeOf } from './splitTime';
import { createSplitReducer, type SplitEvent, type SplitWizard, startSplit } from './splitWizard';
import { SplitShiftActionType } from './submitSplitShift';

const { Keep, AvailableShift, Swap } = SplitShiftActionType;
const ann = { StaffMemberKey: 'ann', FirstName: 'Ann', LastName: 'Li', Abbreviation: 'ALI' };
const ben = { ...ann, StaffMemberKey: 'ben' };

const IS_OVERRIDE = true;
const fresh = { isBypassShiftRemovalThreshold: IS_OVERRIDE, isForceFirstComeFirstServed: false };

const cut = { type: 'cutAt', splitTime: '2027-03-13T02:00:00' } as const;
const chose = (half: 'first' | 'second', actionType: SplitShiftActionType): SplitEvent => ({
  type: 'chose',
  half,
  actionType,
});
const toAnn: SplitEvent[] = [chose('first', Swap), { type: 'gaveTo', half: 'first', staff: ann }];
const toBen: SplitEvent[] = [chose('second', Swap), { type: 'gaveTo', half: 'second', staff: ben }];
const wrote = (half: 'first' | 'second'): SplitEvent => ({
  type: 'wrote',
  half,
  changes: { notes: 'Thanks', isForceFirstComeFirstServed: true },
});
const reviewed = [cut, ...toAnn, ...toBen, wrote('first'), wrote('second')];
const back: SplitEvent = { type: 'wentBack' };
const jump = (step: 0 | 1 | 2 | 3): SplitEvent => ({ type: 'jumpedTo', step });
const refused = { type: 'answered', errors: { second: 'Ben is away' } } as const;

const splitTime = cut.splitTime;
const givenToAnn = { ...fresh, actionType: Swap, staff: ann };
const givenAndWritten = { ...givenToAnn, notes: 'Thanks', isForceFirstComeFirstServed: true };

test.each<{ name: string; events: SplitEvent[]; is: Partial<SplitWizard> }>([
  { name: 'a cut', events: [cut], is: { step: 1 } },
  {
    name: 'a half that is kept leads on at once',
    events: [cut, chose('first', Keep)],
    is: { step: 2, first: { ...fresh, actionType: Keep } },
  },
  {
    name: 'one that somebody is to take waits for who',
    events: [cut, chose('first', Swap)],
    is: { step: 1, first: { ...fresh, actionType: Swap } },
  },
  { name: 'the person was chosen', events: [cut, ...toAnn], is: { step: 2, first: givenToAnn } },
  {
    name: 'a double tap is one choice',
    events: [cut, cut, ...toAnn, { type: 'gaveTo', half: 'first', staff: ben }],
    is: { step: 2, first: givenToAnn },
  },
  {
    name: 'back from the list of staff to the choices',
    events: [cut, ...toAnn, chose('second', Swap), back],
    is: { step: 2, first: givenToAnn },
  },
  { name: 'back to the time', events: [cut, back], is: { splitTime: undefined } },
  { name: 'back to the first half', events: [cut, ...toAnn, back], is: { step: 1 } },
  {
    name: 'back from the review',
    events: [...reviewed, back],
    is: { step: 2, first: { ...givenAndWritten, notes: undefined } },
  },
  {
    name: 'a jump to the second half',
    events: [...reviewed, jump(2)],
    is: { step: 2, first: { ...givenAndWritten, notes: undefined } },
  },
  { name: 'a jump to the first half', events: [...reviewed, jump(1)], is: { step: 1 } },
  { name: 'a jump to the time', events: [...reviewed, jump(0)], is: { splitTime: undefined } },
  { name: 'no jump ahead', events: [cut, jump(3)], is: { step: 1 } },
  {
    name: 'what was refused stays until a half is chosen anew',
    events: [...reviewed, { type: 'sent' }, refused],
    is: {
      step: 3,
      first: givenAndWritten,
      second: { ...givenAndWritten, staff: ben },
      errors: refused.errors,
    },
  },
  {
    name: 'a choice after a refusal',
    events: [...reviewed, { type: 'sent' }, refused, jump(2), chose('second', AvailableShift)],
    is: {
      step: 3,
      first: { ...givenAndWritten, notes: undefined },
      second: { ...fresh, actionType: AvailableShift },
    },
  },
  {
    name: 'nothing changes what was sent',
    events: [...reviewed, { type: 'sent' }, back, jump(1), wrote('first')],
    is: {
      step: 3,
      isSending: true,
      first: givenAndWritten,
      second: { ...givenAndWritten, staff: ben },
    },
  },
])('$name', ({ events, is }) => {
  const reduce = createSplitReducer(IS_OVERRIDE);
  expect(events.reduce(reduce, startSplit(IS_OVERRIDE))).toEqual({
    ...startSplit(IS_OVERRIDE),
    splitTime,
    ...is,
  });
});

const day = { Date: '2027-03-13', StartDateTimeLocal: '2027-03-13T07:00:00' };
const dayShift = { ...day, EndDateTimeLocal: '2027-03-13T15:00:00' };
/** Over the night in which New York changes its clocks, and London doesn't. */
const nightShift = {
  Date: '2027-03-13T00:00:00',
  StartDateTimeLocal: '2027-03-13T19:00:00',
  EndDateTimeLocal: '2027-03-14T07:00:00',
};
const OUTSIDE = 'Split time must be between start time and end time';
const NEXT_DAY = 'Split cannot be on or after midnight';

test.each([
  [dayShift, '11:30', '2027-03-13T11:30:00', undefined, undefined],
  [dayShift, '7:00', '2027-03-13T07:00:00', OUTSIDE, OUTSIDE],
  [dayShift, '15:00', '2027-03-13T15:00:00', OUTSIDE, OUTSIDE],
  [dayShift, '6:00', '2027-03-14T06:00:00', OUTSIDE, OUTSIDE],
  [nightShift, '20:00', '2027-03-13T20:00:00', undefined, undefined],
  [nightShift, '0:00', '2027-03-14T00:00:00', undefined, NEXT_DAY],
  [nightShift, '3:5', '2027-03-14T03:05:00', undefined, NEXT_DAY],
  [nightShift, '6:55', '2027-03-14T06:55:00', undefined, NEXT_DAY],
  [day, '9:00', '2027-03-13T09:00:00', OUTSIDE, OUTSIDE],
])('%o cut at %s', (entry, time, expected, problem, problemWithoutNextDay) => {
  const moment = splitTimeOf(entry, time);
  expect(moment).toBe(expected);
  expect(problemOfSplitTime(entry, moment, true)).toBe(problem);
  expect(problemOfSplitTime(entry, moment, false)).toBe(problemWithoutNextDay);
});

test('what is left after midnight is a shift of the next day', () => {
  const Task = { TaskKey: 'N', Name: '', Abbreviation: '', ShowStartTime: true, ShowEndTime: true };
  const entry = { ...nightShift, Task };
  const { first, second } = halvesOf(entry, '2027-03-14T03:00:00');
  expect(first.Date).toBe(entry.Date);
  expect(second.Date).toBe('2027-03-14');
});
