/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { DozaraDate } from 'app/foundation/dates';
import { ScheduleModeType, WeekDisplayType } from 'app/foundation/sharedTypes';
import { ScheduleDateUpdateSource } from '../../state/context';
import { ScheduleViewTypes } from '../../state/scheduleViews';
import type { ScheduleListItem } from '../listItem';
import { describeDays } from './scheduleContent';
import { reopenSchedule, scheduleReducer } from './scheduleReducer';
import { initialScheduleState, type ScheduleEvent, type ScheduleView } from './scheduleState';

declare const setTimeZone: (zone: string) => void;

const { ListView, HorizontalDatePickerTap, CalendarViewSwipe, CalendarViewTap } =
  ScheduleDateUpdateSource;

/** "2025-03-05 a b" is a day with the shifts a and b. */
type DayText = string;

function toEntriesByDay(days: DayText[]) {
  return new Map(
    days.map((text) => {
      const [day = '', ...keys] = text.split(' ');
      const entries = keys.map(
        (ScheduleKey) =>
          ({ ScheduleKey, Date: day, StaffMember: { StaffMemberKey: 'ada' } }) as ScheduleListItem,
      );
      return [day, entries];
    }),
  );
}

/** A schedule opened on Wednesday, 5 March 2025, and what happens to it. */
function openSchedule(changes: Partial<ScheduleView> = {}) {
  const today = new DozaraDate('2025-03-05');
  let view: ScheduleView = {
    source: 'own schedule at Northfield',
    viewType: ScheduleViewTypes.CurrentUser,
    scheduleMode: ScheduleModeType.List,
    weekDisplayType: WeekDisplayType.MonSun,
    selectedDate: today,
    today,
    ...changes,
  };
  let state = initialScheduleState;
  const calls: string[] = [];
  let now = new DozaraDate('2025-03-05T08:00:00');

  function send(event: ScheduleEvent) {
    const before = state.request;
    state = scheduleReducer(state, event);
    const { request } = state;
    if (!request || request === before) return;
    const [first, last] = [request.range.rangeStart, request.range.rangeEnd].map((day) =>
      day.formatAsYearMonthDay(),
    );
    calls.push(`${first} to ${last}`);
  }

  const schedule = {
    calls,
    change(next: Partial<ScheduleView>) {
      view = { ...view, ...next };
      send({ type: 'viewChanged', view, at: now });
    },
    select(day: string, dateUpdateSource: ScheduleDateUpdateSource) {
      schedule.change({ selectedDate: new DozaraDate(day), dateUpdateSource });
    },
    answer(days: DayText[], requestId = state.lastRequestId) {
      const entriesByDay = toEntriesByDay(days);
      const answer = { entriesByDay, isHideNoCreditEnabled: false, problems: [] };
      send({ type: 'answered', requestId, schedule: answer, at: now, askedAt: 0 });
    },
    fail(requestId = state.lastRequestId) {
      send({ type: 'failed', requestId, error: 'no connection' });
    },
    retry: () => send({ type: 'retried' }),
    refresh: () => send({ type: 'refreshed' }),
    hearOfChange: () => send({ type: 'changed' }),
    reachEnd: () => send({ type: 'endReached' }),
    rest: () => send({ type: 'idle' }),
    wait(minutes: number) {
      now = now.addMinutes(minutes);
    },
    /** Another page covered the schedule for a while. */
    comeBack({ hasNews = false } = {}) {
      state = reopenSchedule(state);
      send({ type: 'viewChanged', view, at: now, hasNews });
    },
    resumeAfter(minutes: number, { hasNews = false } = {}) {
      now = now.addMinutes(minutes);
      send({ type: 'resumed', at: now, hasNews });
    },
    /** The days on screen that have shifts, behind what the screen says of them all. */
    shown() {
      const { content, startDay, endDay } = describeDays(state, view.selectedDate, {
        retry: schedule.retry,
        loadLater: schedule.reachEnd,
      });
      const range = `${startDay.formatAsYearMonthDay()} to ${endDay.formatAsYearMonthDay()}`;
      if (content.status !== 'filled') return [content.status];
      const marks = [
        content.isRefreshing && 'refreshing',
        content.isLoadingMore && 'loading more',
        content.failure && 'may be old',
      ];
      const days = [...content.days]
        .filter(([, entries]) => entries.length > 0)
        .map(([day, entries]) => [day, ...entries.map((entry) => entry.ScheduleKey)].join(' '));
      return [[range, ...marks.filter(Boolean)].join(', '), ...days];
    },
  };
  send({ type: 'viewChanged', view, at: now });
  return schedule;
}

type Schedule = ReturnType<typeof openSchedule>;

interface Case {
  name: string;
  view?: Partial<ScheduleView>;
  events: (schedule: Schedule) => void;
  calls: string[];
  shown: string[];
}

const FIRST = '2025-03-05 to 2025-04-02';
const MARCH = '2025-02-24 to 2025-04-13';
const APRIL = '2025-03-31 to 2025-05-18';

const cases: Case[] = [
  {
    name: 'nothing is shown as free before the first answer',
    events: () => {},
    calls: [FIRST],
    shown: ['loading'],
  },
  {
    name: 'a first load that fails says so, and can be tried again',
    events(schedule) {
      schedule.fail();
      expect(schedule.shown()).toEqual(['failed']);
      schedule.retry();
      expect(schedule.shown()).toEqual(['loading']);
      schedule.answer(['2025-03-06 a']);
    },
    calls: [FIRST, FIRST],
    shown: [FIRST, '2025-03-06 a'],
  },
  {
    name: 'scrolling loads more two weeks before the end, and not earlier',
    events(schedule) {
      schedule.answer(['2025-04-02 a']);
      schedule.select('2025-03-19', ListView);
      expect(schedule.calls).toHaveLength(1);
      schedule.select('2025-03-20', ListView);
      expect(schedule.shown()).toEqual([`${FIRST}, loading more`, '2025-04-02 a']);
      schedule.answer(['2025-04-02 a', '2025-04-03 b']);
    },
    calls: [FIRST, '2025-04-02 to 2025-04-17'],
    shown: ['2025-03-05 to 2025-04-17', '2025-04-02 a', '2025-04-03 b'],
  },
  {
    name: 'a day that two answers hold is as the later one says',
    events(schedule) {
      schedule.answer(['2025-03-06 a', '2025-04-02 given-away kept']);
      schedule.select('2025-03-25', ListView);
      schedule.answer(['2025-04-02 kept new']);
    },
    calls: [FIRST, '2025-04-02 to 2025-04-22'],
    shown: ['2025-03-05 to 2025-04-22', '2025-03-06 a', '2025-04-02 kept new'],
  },
  {
    name: 'scrolling on while more is loading asks again from where that ended',
    events(schedule) {
      schedule.answer([]);
      schedule.select('2025-03-20', ListView);
      schedule.select('2025-04-08', ListView);
      expect(schedule.calls).toHaveLength(2);
      schedule.answer(['2025-04-10 a']);
      schedule.answer(['2025-04-20 b']);
    },
    calls: [FIRST, '2025-04-02 to 2025-04-17', '2025-04-17 to 2025-05-06'],
    shown: ['2025-03-05 to 2025-05-06', '2025-04-10 a', '2025-04-20 b'],
  },
  {
    name: 'more that fails keeps the list, says so, and is asked for again by scrolling',
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.select('2025-03-20', ListView);
      schedule.fail();
      expect(schedule.shown()).toEqual([`${FIRST}, may be old`, '2025-03-06 a']);
      schedule.select('2025-03-21', ListView);
      schedule.answer([]);
    },
    calls: [FIRST, '2025-04-02 to 2025-04-17', '2025-04-02 to 2025-04-18'],
    shown: ['2025-03-05 to 2025-04-18', '2025-03-06 a'],
  },
  {
    name: 'a chosen day begins the list, at once when it is there already',
    events(schedule) {
      schedule.answer(['2025-03-06 a', '2025-03-10 b']);
      schedule.select('2025-03-07', HorizontalDatePickerTap);
      expect(schedule.shown()).toEqual([
        '2025-03-07 to 2025-04-02, refreshing',
        '2025-03-06 a',
        '2025-03-10 b',
      ]);
      schedule.answer(['2025-03-10 b']);
    },
    calls: [FIRST, '2025-03-07 to 2025-04-04'],
    shown: ['2025-03-07 to 2025-04-04', '2025-03-10 b'],
  },
  {
    name: 'an answer that comes after another day was chosen is not shown for it',
    events(schedule) {
      schedule.select('2025-06-10', HorizontalDatePickerTap);
      schedule.answer(['2025-03-06 late'], 1);
      schedule.fail(1);
      expect(schedule.shown()).toEqual(['loading']);
      schedule.answer(['2025-06-11 a']);
    },
    calls: [FIRST, '2025-06-10 to 2025-07-08'],
    shown: ['2025-06-10 to 2025-07-08', '2025-06-11 a'],
  },
  {
    name: 'nothing of one company or view is seen in another, however late it comes',
    events(schedule) {
      schedule.answer(['2025-03-06 north']);
      schedule.refresh();
      schedule.change({ source: 'own schedule at Riverside' });
      expect(schedule.shown()).toEqual(['loading']);
      schedule.answer(['2025-03-06 north'], 1);
      schedule.answer(['2025-03-06 north'], 2);
      schedule.fail();
    },
    calls: [FIRST, FIRST, FIRST],
    shown: ['failed'],
  },
  {
    name: 'a refresh while loading counts, and takes away what the service no longer has',
    events(schedule) {
      schedule.answer(['2025-03-06 swapped-away', '2025-03-07 a']);
      schedule.refresh();
      schedule.refresh();
      schedule.answer(['2025-03-06 swapped-away'], 2);
      schedule.answer(['2025-03-07 a']);
    },
    calls: [FIRST, FIRST, FIRST],
    shown: [FIRST, '2025-03-07 a'],
  },
  {
    name: 'a refresh that fails keeps what was there, and is made up for before more is loaded',
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.refresh();
      schedule.fail();
      expect(schedule.shown()).toEqual([`${FIRST}, may be old`, '2025-03-06 a']);
      schedule.select('2025-03-25', ListView);
      schedule.answer(['2025-03-06 b']);
      schedule.answer(['2025-04-03 c']);
    },
    calls: [FIRST, FIRST, FIRST, '2025-04-02 to 2025-04-22'],
    shown: ['2025-03-05 to 2025-04-22', '2025-03-06 b', '2025-04-03 c'],
  },
  {
    name: 'an entry that was removed goes at once and stays away',
    events(schedule) {
      schedule.answer(['2025-03-06 a b', '2025-03-07 a']);
      const StaffMember = { StaffMemberKey: 'ada' };
      schedule.change({ removedEntry: { ScheduleKey: 'a', Date: '2025-03-06', StaffMember } });
      schedule.change({ removedEntry: undefined });
    },
    calls: [FIRST],
    shown: [FIRST, '2025-03-06 b', '2025-03-07 a'],
  },
  {
    name: 'a month has whole weeks, and another of its days asks for nothing',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.answer(['2025-03-10 march', '2025-04-01 both']);
      schedule.select('2025-03-20', CalendarViewTap);
      expect(schedule.calls).toHaveLength(1);
      schedule.select('2025-04-01', CalendarViewSwipe);
      schedule.answer(['2025-04-01 both']);
    },
    calls: ['2025-02-24 to 2025-04-13', '2025-03-31 to 2025-05-18'],
    shown: ['2025-03-31 to 2025-05-18', '2025-04-01 both'],
  },
  {
    name: 'a month that can only be loaded in part shows that part',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.answer(['2025-04-01 a']);
      schedule.select('2025-04-01', CalendarViewSwipe);
      schedule.fail();
    },
    calls: ['2025-02-24 to 2025-04-13', '2025-03-31 to 2025-05-18'],
    shown: ['2025-03-31 to 2025-05-18, may be old', '2025-04-01 a'],
  },
  {
    name: 'once nobody waits, the month after is loaded, and is there when it is turned to',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.rest();
      schedule.answer(['2025-03-10 march', '2025-04-01 given-away']);
      schedule.rest();
      schedule.rest();
      expect(schedule.shown()[0]).toBe(`${MARCH}, loading more`);
      schedule.answer(['2025-04-20 april']);
      schedule.rest();
      expect(schedule.shown()).toEqual([MARCH, '2025-03-10 march', '2025-04-20 april']);
      schedule.select('2025-04-01', CalendarViewSwipe);
    },
    calls: [MARCH, APRIL],
    shown: [APRIL, '2025-04-20 april'],
  },
  {
    name: 'a month that is turned to while it is on its way is asked for once',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.answer(['2025-04-01 both']);
      schedule.rest();
      schedule.select('2025-04-01', CalendarViewSwipe);
      expect(schedule.shown()).toEqual([`${APRIL}, refreshing`, '2025-04-01 both']);
      schedule.fail();
      expect(schedule.shown()).toEqual([`${APRIL}, may be old`, '2025-04-01 both']);
      schedule.retry();
      schedule.answer(['2025-04-20 april']);
    },
    calls: [MARCH, APRIL, APRIL],
    shown: [APRIL, '2025-04-20 april'],
  },
  {
    name: 'a month that was loaded ahead a while ago shows, and is loaded again',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.answer([]);
      schedule.rest();
      schedule.answer(['2025-04-20 old']);
      schedule.wait(1);
      schedule.rest();
      schedule.select('2025-04-01', CalendarViewSwipe);
    },
    calls: [MARCH, APRIL, APRIL],
    shown: [`${APRIL}, refreshing`, '2025-04-20 old'],
  },
  {
    name: 'nobody hears that the month after failed, before they wait for it',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.answer(['2025-03-10 march']);
      schedule.rest();
      schedule.fail();
      schedule.rest();
      expect(schedule.shown()).toEqual([MARCH, '2025-03-10 march']);
      schedule.select('2025-04-01', CalendarViewSwipe);
    },
    calls: [MARCH, APRIL, APRIL],
    shown: [`${APRIL}, refreshing`, '2025-03-10 march'],
  },
  {
    name: 'a large hospital’s month is only loaded when somebody turns to it',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.answer([`2025-03-10${' a'.repeat(2001)}`]);
      schedule.rest();
      schedule.answer([]);
    },
    calls: [MARCH],
    shown: [MARCH, `2025-03-10${' a'.repeat(2001)}`],
  },
  {
    name: 'from the month, the list begins at the day that was looked at',
    view: { scheduleMode: ScheduleModeType.Month },
    events(schedule) {
      schedule.answer(['2025-03-03 past', '2025-03-06 a']);
      schedule.change({ scheduleMode: ScheduleModeType.List });
      schedule.answer(['2025-03-06 a']);
    },
    calls: ['2025-02-24 to 2025-04-13', FIRST],
    shown: [FIRST, '2025-03-06 a'],
  },
  {
    name: 'back from the list, the month is loaded whole',
    events(schedule) {
      schedule.answer([]);
      schedule.change({ scheduleMode: ScheduleModeType.Month });
    },
    calls: [FIRST, '2025-02-24 to 2025-04-13'],
    shown: ['2025-02-24 to 2025-04-13, refreshing'],
  },
  {
    name: 'whoever comes back sees what has changed meanwhile, at the place where they were',
    view: { viewType: ScheduleViewTypes.ByStaff },
    events(schedule) {
      schedule.answer(['2025-03-20 a']);
      schedule.resumeAfter(0);
      schedule.select('2025-03-20', ListView);
      schedule.answer([]);
      schedule.resumeAfter(30);
      schedule.resumeAfter(0);
      schedule.answer(['2025-03-21 a']);
    },
    calls: [FIRST, '2025-04-02 to 2025-04-17', '2025-03-13 to 2025-04-17'],
    shown: ['2025-03-05 to 2025-04-17', '2025-03-21 a'],
  },
  {
    name: 'whoever comes back while later days are loading sees those shown first',
    events(schedule) {
      schedule.answer(['2025-03-20 a']);
      schedule.select('2025-03-20', ListView);
      schedule.resumeAfter(30);
      schedule.answer(['2025-03-20 b']);
    },
    calls: [
      FIRST,
      '2025-04-02 to 2025-04-17',
      '2025-03-13 to 2025-04-02',
      '2025-04-02 to 2025-04-17',
    ],
    shown: [`${FIRST}, loading more`, '2025-03-20 b'],
  },
  {
    name: 'whoever comes back right after a failure has it tried again',
    events(schedule) {
      schedule.answer(['2025-03-20 a']);
      schedule.refresh();
      schedule.fail();
      schedule.resumeAfter(0);
      schedule.answer(['2025-03-20 b']);
    },
    calls: [FIRST, FIRST, FIRST],
    shown: [FIRST, '2025-03-20 b'],
  },
  {
    name: 'a change made while later days are loading shows before they do',
    events(schedule) {
      schedule.answer(['2025-03-20 a']);
      schedule.select('2025-03-25', ListView);
      schedule.hearOfChange();
      schedule.answer(['2025-03-20 b']);
    },
    calls: [
      FIRST,
      '2025-04-02 to 2025-04-22',
      '2025-03-18 to 2025-04-02',
      '2025-04-02 to 2025-04-22',
    ],
    shown: [`${FIRST}, loading more`, '2025-03-20 b'],
  },
  {
    name: 'a change that is answered late shows at the place where the person is by then',
    events(schedule) {
      schedule.answer(['2025-03-20 a']);
      schedule.select('2025-03-20', ListView);
      schedule.answer([]);
      schedule.hearOfChange();
      schedule.answer(['2025-03-20 b']);
    },
    calls: [FIRST, '2025-04-02 to 2025-04-17', '2025-03-13 to 2025-04-17'],
    shown: ['2025-03-05 to 2025-04-17', '2025-03-20 b'],
  },
  {
    name: 'what was asked before a change counts no more',
    events(schedule) {
      schedule.hearOfChange();
      schedule.answer(['2025-03-20 a'], 1);
    },
    calls: [FIRST, FIRST],
    shown: ['loading'],
  },
  {
    name: 'back from a shift, only the weeks around it are loaded again, and others as one scrolls',
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      for (const [day = '', later = ''] of [
        ['2025-03-25', '2025-04-07 a'],
        ['2025-04-15', '2025-05-01 a'],
        ['2025-05-06', '2025-05-20 a'],
      ]) {
        schedule.select(day, ListView);
        schedule.answer([later]);
      }
      schedule.select('2025-04-15', ListView);
      schedule.calls.length = 0;
      schedule.comeBack();
      expect(schedule.shown()).toEqual([
        '2025-03-05 to 2025-05-13, refreshing',
        '2025-03-06 a',
        '2025-04-07 a',
        '2025-05-01 a',
      ]);
      // Of the day before, the service tells no more than who worked through the night.
      schedule.answer(['2025-04-07 night', '2025-04-15 b']);
      expect(schedule.shown()).toContain('2025-04-07 a');
      schedule.select('2025-04-08', ListView);
      expect(schedule.calls).toHaveLength(1);
      schedule.select('2025-04-07', ListView);
      schedule.answer(['2025-04-15 b']);
      schedule.select('2025-03-05', ListView);
      schedule.answer(['2025-03-06 b']);
      schedule.select('2025-03-25', ListView);
      schedule.answer([]);
    },
    calls: [
      '2025-04-08 to 2025-05-13',
      '2025-03-31 to 2025-05-05',
      '2025-03-05 to 2025-04-02',
      '2025-04-02 to 2025-04-22',
    ],
    shown: ['2025-03-05 to 2025-04-22', '2025-03-06 b'],
  },
  {
    name: 'back within a minute, everybody’s shifts aren’t asked for, unless some have changed or were missing',
    view: { viewType: ScheduleViewTypes.ByStaff },
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.comeBack();
      expect(schedule.shown()).toEqual([FIRST, '2025-03-06 a']);
      expect(schedule.calls).toHaveLength(1);
      schedule.comeBack({ hasNews: true });
      // Left before the answer came.
      schedule.comeBack();
      schedule.fail();
      schedule.comeBack();
      schedule.answer(['2025-03-06 b']);
      schedule.wait(1);
      schedule.comeBack();
      schedule.answer(['2025-03-06 b']);
    },
    calls: [FIRST, FIRST, FIRST, FIRST, FIRST],
    shown: [FIRST, '2025-03-06 b'],
  },
  {
    name: 'a phone that is taken up again after seconds asks for the own shifts',
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.resumeAfter(0);
      schedule.answer([]);
    },
    calls: [FIRST, FIRST],
    shown: [FIRST],
  },
  {
    name: 'a phone that is taken up again after seconds asks for everybody’s shifts if some have changed',
    view: { viewType: ScheduleViewTypes.ByStaff },
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.resumeAfter(0);
      schedule.resumeAfter(0, { hasNews: true });
      schedule.answer(['2025-03-06 b']);
    },
    calls: [FIRST, FIRST],
    shown: [FIRST, '2025-03-06 b'],
  },
  {
    name: 'later days that were loaded just now make those before them no younger',
    view: { viewType: ScheduleViewTypes.ByStaff },
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.wait(5);
      schedule.select('2025-03-20', ListView);
      schedule.answer(['2025-04-10 b']);
      schedule.comeBack();
    },
    calls: [FIRST, '2025-04-02 to 2025-04-17', '2025-03-13 to 2025-04-17'],
    shown: ['2025-03-05 to 2025-04-17, refreshing', '2025-03-06 a', '2025-04-10 b'],
  },
  {
    name: 'back where loading fails, what was known stays, and that comes before later days',
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.comeBack();
      schedule.fail();
      expect(schedule.shown()).toEqual([`${FIRST}, may be old`, '2025-03-06 a']);
      schedule.select('2025-03-25', ListView);
      schedule.answer(['2025-03-06 b']);
    },
    calls: [FIRST, FIRST, FIRST, '2025-04-02 to 2025-04-22'],
    shown: [`${FIRST}, loading more`, '2025-03-06 b'],
  },
  {
    name: 'at the end of the list, or of a search, come four weeks more',
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.reachEnd();
      schedule.reachEnd();
      schedule.answer(['2025-04-20 b']);
    },
    calls: [FIRST, '2025-04-02 to 2025-04-30'],
    shown: ['2025-03-05 to 2025-04-30', '2025-03-06 a', '2025-04-20 b'],
  },
  {
    name: 'whoever wants later days while those shown are loaded again gets them after that',
    events(schedule) {
      schedule.answer(['2025-03-06 a']);
      schedule.refresh();
      schedule.reachEnd();
      schedule.fail();
      schedule.reachEnd();
      schedule.answer(['2025-03-06 b']);
      schedule.refresh();
      schedule.reachEnd();
      schedule.answer(['2025-03-06 b']);
      schedule.answer(['2025-04-20 c']);
    },
    calls: [FIRST, FIRST, FIRST, '2025-04-02 to 2025-04-30', FIRST, '2025-04-02 to 2025-04-30'],
    shown: ['2025-03-05 to 2025-04-30', '2025-03-06 b', '2025-04-20 c'],
  },
  {
    name: 'the end of what is held of another day’s weeks is no wish for more than those weeks',
    events(schedule) {
      schedule.answer(['2025-03-28 a']);
      schedule.select('2025-03-27', HorizontalDatePickerTap);
      schedule.reachEnd();
      schedule.answer(['2025-03-28 a']);
    },
    calls: [FIRST, '2025-03-27 to 2025-04-24'],
    shown: ['2025-03-27 to 2025-04-24', '2025-03-28 a'],
  },
  {
    name: 'in real time the day is always today, with last night’s people first',
    view: { viewType: ScheduleViewTypes.RealTime },
    events(schedule) {
      schedule.answer(['2025-03-04 night', '2025-03-05 day']);
      expect(schedule.shown()).toEqual([
        '2025-03-05 to 2025-03-05',
        '2025-03-04 night',
        '2025-03-05 day',
      ]);
      schedule.select('2025-05-01', HorizontalDatePickerTap);
      schedule.change({ today: new DozaraDate('2025-03-06') });
      schedule.answer(['2025-03-06 day']);
    },
    calls: ['2025-03-05 to 2025-03-05', '2025-03-06 to 2025-03-06'],
    shown: ['2025-03-06 to 2025-03-06', '2025-03-06 day'],
  },
];

// The clocks change in the first two within the first weeks shown; in the last, at midnight.
describe.each(['America/New_York', 'Europe/London', 'Asia/Tokyo', 'Asia/Beirut'])(
  'in %s',
  (zone) => {
    beforeAll(() => setTimeZone(zone));

    test.each(cases)('$name', ({ view, events, calls, shown }) => {
      const schedule = openSchedule(view);
      events(schedule);
      expect(schedule.calls).toEqual(calls);
      expect(schedule.shown()).toEqual(shown);
    });
  },
);

test.each<[string, (schedule: Schedule) => void]>([
  ['a refresh', (schedule) => schedule.refresh()],
  ['a change', (schedule) => schedule.hearOfChange()],
  ['a return to the page', (schedule) => schedule.comeBack()],
  ['a return to the app', (schedule) => schedule.resumeAfter(1)],
  ['another company or view', (schedule) => schedule.change({ source: 'Riverside' })],
])('%s does away with the month that was loaded ahead', (_, happen) => {
  const schedule = openSchedule({ scheduleMode: ScheduleModeType.Month });
  schedule.answer([]);
  schedule.rest();
  schedule.answer(['2025-04-20 old']);
  happen(schedule);
  expect(schedule.shown()).not.toContain('2025-04-20 old');
  schedule.answer(['2025-03-10 new']);
  expect(schedule.shown()).toEqual([MARCH, '2025-03-10 new']);
  schedule.select('2025-04-01', CalendarViewSwipe);
  expect(schedule.calls).toEqual([MARCH, APRIL, MARCH, APRIL]);
});

test('a change does away with the month that is still on its way', () => {
  const schedule = openSchedule({ scheduleMode: ScheduleModeType.Month });
  schedule.answer([]);
  schedule.rest();
  schedule.hearOfChange();
  schedule.answer(['2025-04-20 old'], 2);
  schedule.answer(['2025-03-10 new']);
  expect(schedule.shown()).toEqual([MARCH, '2025-03-10 new']);
});
