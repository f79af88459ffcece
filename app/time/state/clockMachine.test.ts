import { countGaps as offered } from 'app/foundation/records';
import { PositionFailure } from 'app/platform/location/location';
import {
  AT_REST,
  type ClockEvent,
  type ClockRules,
  type ClockState,
  type Found,
  type PunchAct,
  reactToClock,
} from './clockMachine';
import type { ServiceMoment } from './times';

const NOW = '2027-03-10T12:00:00Z' as ServiceMoment;
const position = { latitude: 40, longitude: -74, accuracy: 10 };
const FREE = { isAssociating: true, isPositionNeeded: false, isPlaceChecked: false };
const DIRECT = { ...FREE, isAssociating: false };
const STRICT = { ...FREE, isPositionNeeded: true, isPlaceChecked: true };

const task = (taskKey: string) => ({ taskKey, abbreviation: taskKey });
const olderTask = (TaskKey: string) => ({ TaskKey, Abbreviation: TaskKey });
const place = (locationKey: string) => ({ locationKey, locationName: locationKey });
const shift = (ScheduleKey: string) => ({ ScheduleKey, Date: '2027-03-10', Task: olderTask('D') });
const ONE_OF_EACH = {
  timeTasks: offered([task('regular')]),
  allLocations: offered([place('door')]),
  assignments: offered([]),
  recommendedLocations: [],
};
const TWO_PLACES = { ...ONE_OF_EACH, allLocations: offered([place('door'), place('gate')]) };
const ONE_TASK = { tasks: offered([olderTask('regular')]) };
const found = (more: Partial<Found> = {}): Found => ({ openPunch: null, now: NOW, ...more });

const pressed = (rules: ClockRules, act: PunchAct = 'clockIn'): ClockEvent => ({
  type: 'pressed',
  press: { companyKey: 'north', pressedAt: 0, act, rules },
});
const located: ClockEvent = { type: 'located', whereabouts: { isAllowed: true, position } };
const checked = (more?: Partial<Found>): ClockEvent => ({ type: 'checked', found: found(more) });
const shiftsFound = (...keys: (string | null)[]): ClockEvent => ({
  type: 'shiftsFound',
  entries: offered(keys.map((key) => (key === null ? null : shift(key)))),
});

/** What the last event leads to. */
function follow(...events: ClockEvent[]) {
  let state: ClockState = AT_REST;
  let command: ReturnType<typeof reactToClock>[1];
  for (const event of events) [state, command] = reactToClock(state, event);
  return { at: state.at, command };
}

const clockInWith = (scheduleKey?: string, locationKey?: string) => ({
  type: 'clockIn',
  punch: { taskKey: 'regular', startDateTime: NOW, locationKey, scheduleKey },
});
const obstacle = (name: string) => ({ type: 'tellObstacle', obstacle: name });
const openPunch = { StartDateTime: NOW, TimePunchEventKey: 1 };
const TWO_TASKS = { tasks: offered([olderTask('regular'), olderTask('training')]) };

test.each<[string, ClockEvent[], string, object | undefined]>([
  [
    'where there is nothing to choose, a press clocks in at the nearest place',
    [
      pressed(FREE),
      located,
      checked({ clockInData: { ...ONE_OF_EACH, recommendedLocations: [place('gate')] } }),
      shiftsFound('day'),
    ],
    'sending',
    clockInWith('day', 'gate'),
  ],
  [
    'of several shifts the service takes none for granted',
    [pressed(FREE), located, checked({ clockInData: ONE_OF_EACH }), shiftsFound('day', 'late')],
    'sending',
    clockInWith(undefined, 'door'),
  ],
  [
    'two places are chosen from on a page',
    [pressed(FREE), located, checked({ clockInData: TWO_PLACES })],
    'rest',
    { type: 'openPage', page: 'ClockInPage' },
  ],
  [
    'also by whoever was refused at another place',
    [
      pressed(FREE),
      located,
      checked({
        openPunch: { ...openPunch, HasError: true },
        clockInData: TWO_PLACES,
      }),
    ],
    'rest',
    { type: 'openPage', page: 'ClockInPage' },
  ],
  ...(['timeTasks', 'allLocations', 'assignments'] as const).map(
    (list): [string, ClockEvent[], string, object] => [
      `whoever may mean one of the ${list} that can’t be shown says so on the page`,
      [
        pressed(FREE),
        located,
        checked({
          clockInData: { ...ONE_OF_EACH, [list]: { ...ONE_OF_EACH[list], missing: 1 } },
        }),
      ],
      'rest',
      { type: 'openPage', page: 'ClockInPage' },
    ],
  ),
  [
    'or above the bar, of tasks',
    [pressed(DIRECT), located, checked({ tasks: { ...ONE_TASK.tasks, missing: 1 } })],
    'choosing',
    undefined,
  ],
  [
    'and of shifts',
    [pressed(DIRECT), located, checked(ONE_TASK), shiftsFound('a', null)],
    'choosing',
    undefined,
  ],
  [
    'where none of the shifts can be shown, one can clock in without',
    [...[pressed(DIRECT), located, checked(ONE_TASK), shiftsFound(null)], { type: 'shiftChosen' }],
    'sending',
    clockInWith(),
  ],
  [
    'a transfer always has its page',
    [pressed(FREE, 'transfer'), located, checked({ openPunch, clockInData: ONE_OF_EACH })],
    'rest',
    { type: 'openPage', page: 'TransferPage' },
  ],
  [
    'two tasks are chosen from above the bar',
    [pressed(DIRECT), located, checked(TWO_TASKS)],
    'choosing',
    undefined,
  ],
  [
    'and so are two shifts',
    [pressed(DIRECT), located, checked(ONE_TASK), shiftsFound('a', 'b')],
    'choosing',
    undefined,
  ],
  [
    'the chosen shift is clocked in to',
    [
      ...[pressed(DIRECT), located, checked(TWO_TASKS)],
      { type: 'taskChosen', taskKey: 'regular' },
      shiftsFound('a', 'b'),
      { type: 'shiftChosen', scheduleKey: 'b' },
    ],
    'sending',
    clockInWith('b'),
  ],
  [
    'whoever is clocked in already, elsewhere, isn’t clocked in twice',
    [pressed(FREE), located, checked({ openPunch, clockInData: ONE_OF_EACH })],
    'rest',
    { type: 'tellAlreadyIn' },
  ],
  [
    'a punch that something is held against keeps nobody from the next one',
    [
      pressed(DIRECT),
      located,
      checked({ openPunch: { ...openPunch, HasError: true }, ...ONE_TASK }),
      shiftsFound(),
    ],
    'sending',
    clockInWith(),
  ],
  [
    'no task at all is said',
    [pressed(DIRECT), located, checked({ tasks: offered([]) })],
    'rest',
    obstacle('noTasks'),
  ],
  [
    'a place of nobody’s is refused',
    [pressed(STRICT), located, checked({ isVerified: false, clockInData: ONE_OF_EACH })],
    'rest',
    obstacle('notApproved'),
  ],
  [
    'a phone that may not say where it is gets told so',
    [
      pressed(STRICT, 'clockOut'),
      {
        type: 'located',
        whereabouts: { isAllowed: false, failure: PositionFailure.NotAllowed },
      },
    ],
    'rest',
    obstacle('locationOff'),
  ],
  [
    'one that may say no more than about where it is gets told what is missing',
    [pressed(STRICT), { type: 'located', whereabouts: { isAllowed: false, isVague: true } }],
    'rest',
    obstacle('locationVague'),
  ],
  [
    'one that can’t find out isn’t blamed on its settings',
    [pressed(STRICT), { type: 'located', whereabouts: { isAllowed: true } }],
    'rest',
    obstacle('notApproved'),
  ],
  [
    'a company that never asks for the place it wants approves of none',
    [pressed({ ...STRICT, isPositionNeeded: false }), located],
    'rest',
    obstacle('notApproved'),
  ],
  [
    'a second tap changes nothing',
    [pressed(FREE, 'clockOut'), located, pressed(FREE, 'clockOut')],
    'sending',
    undefined,
  ],
  [
    'nor does one right after the punch',
    [pressed(FREE, 'clockOut'), located, { type: 'punched' }, pressed(FREE)],
    'ending',
    undefined,
  ],
  [
    'a lost answer holds the buttons',
    [pressed(FREE, 'clockOut'), located, { type: 'answerLost' }, pressed(FREE, 'clockOut')],
    'unsure',
    undefined,
  ],
  [
    'what went through all the same is followed up once that is known',
    [
      ...[pressed(FREE, 'clockOut'), located],
      { type: 'answerLost', closingPunch: openPunch },
      { type: 'looked', openPunch: null },
    ],
    'ending',
    { type: 'followUp', punch: openPunch },
  ],
  [
    'but a clock-in that the service holds something against is none',
    [
      ...[pressed(FREE), located, checked({ clockInData: ONE_OF_EACH }), shiftsFound('day')],
      { type: 'answerLost' },
      { type: 'looked', openPunch: { ...openPunch, HasError: true } },
    ],
    'rest',
    undefined,
  ],
  [
    'and what didn’t can be tried again',
    [
      ...[pressed(FREE, 'clockOut'), located],
      { type: 'answerLost', closingPunch: openPunch },
      { type: 'looked', openPunch },
    ],
    'rest',
    undefined,
  ],
  [
    'an answer to nothing changes nothing',
    [checked({ clockInData: ONE_OF_EACH })],
    'rest',
    undefined,
  ],
])('%s', (_, events, at, command) => {
  const end = follow(...events);
  expect(end.at).toBe(at);
  if (command) expect(end.command).toMatchObject(command);
  else expect(end.command).toBeUndefined();
});
