import { countAll, findFirst, findOnly, type WithGaps } from 'app/foundation/records';
import type { Position, PositionFailure } from 'app/platform/location/location';
import type { Act } from 'app/session/server';
import type { ServiceMoment } from './times';
import type {
  ClockScheduleEntry,
  ClockTask,
  CurrentTimePunch,
  NewPunch,
  TimePunchClockInData,
} from './types';

export type PunchAct = 'clockIn' | 'clockOut' | 'transfer';

/** How the company has its people clock in, as it was when the button was pressed. */
export interface ClockRules {
  /** Places and assignments belong to a punch; without it a task is all there is to choose. */
  isAssociating: boolean;
  /** The position is sent along, where the phone gives it. */
  isPositionNeeded: boolean;
  /** Nobody clocks in from anywhere but the company's own places. */
  isPlaceChecked: boolean;
}

/** What somebody wants of the time clock, and the page that waits for what comes of it. */
export interface ClockPress extends Act {
  readonly companyKey: string;
  readonly routeKey?: string;
}

/** Of a button of the bar. */
export interface Press extends ClockPress {
  act: PunchAct;
  rules: ClockRules;
}

/** Where the phone is, or why it can't say. */
export interface Whereabouts {
  isAllowed: boolean;
  /** Only the approximate location is allowed, which isn't enough. */
  isVague?: boolean;
  position?: Position;
  failure?: PositionFailure;
}

/** What has to be known before anything is sent. */
export interface Found {
  /** Whether the company approves of the place; unknown without a position. */
  isVerified?: boolean;
  /** On the service, whatever the bar shows. */
  openPunch: CurrentTimePunch | null;
  now: ServiceMoment;
  clockInData?: TimePunchClockInData;
  tasks?: WithGaps<ClockTask>;
}

/** What the person has to choose from, right above the bar. */
export type ClockChoice =
  { tasks: WithGaps<ClockTask> } | { entries: WithGaps<ClockScheduleEntry> };

type Stage =
  /** Nothing is under way: a press counts. */
  | 'rest'
  | 'locating'
  | 'checking'
  | 'choosing'
  | 'findingShifts'
  | 'sending'
  /** No answer came, and the service couldn't be asked what became of it. Nothing is sent until it can. */
  | 'unsure'
  /** The service has the punch. What it still wants to know is being found out. */
  | 'ending';

export interface ClockState {
  at: Stage;
  press?: Press;
  whereabouts?: Whereabouts;
  /** Of the punch that is being made. */
  punch?: Partial<NewPunch>;
  choice?: ClockChoice;
  chosenKey?: string;
  /** That the person wanted to end. */
  closingPunch?: CurrentTimePunch;
}

export type ClockEvent =
  | { type: 'pressed'; press: Press }
  | { type: 'located'; whereabouts: Whereabouts }
  | { type: 'checked'; found: Found }
  | { type: 'taskChosen'; taskKey: string }
  | { type: 'shiftsFound'; entries: WithGaps<ClockScheduleEntry> }
  /** Without a key: none of those that can be shown. */
  | { type: 'shiftChosen'; scheduleKey?: string }
  | { type: 'punched'; punch?: CurrentTimePunch }
  | { type: 'answerLost'; closingPunch?: CurrentTimePunch }
  /** The service can be asked again. */
  | { type: 'looked'; openPunch: CurrentTimePunch | null }
  /** By the person, by a failure that was told, or because all is done. */
  | { type: 'ended' };

export type Obstacle = 'locationOff' | 'locationVague' | 'notApproved' | 'noTasks';

/** What the machine wants done. Each but the last three ends in an event. */
export type ClockCommand =
  | { type: 'locate' }
  | { type: 'check'; position?: Position }
  | { type: 'findShifts'; taskKey: string; startDateTime: ServiceMoment }
  | { type: 'clockIn'; punch: NewPunch; whereabouts?: Whereabouts }
  | { type: 'clockOut'; whereabouts?: Whereabouts }
  | { type: 'followUp'; punch?: CurrentTimePunch }
  | { type: 'openPage'; page: 'ClockInPage' | 'TransferPage' }
  | { type: 'tellObstacle'; obstacle: Obstacle }
  | { type: 'tellAlreadyIn' };

type Reaction = [ClockState, ClockCommand?];

export const AT_REST: ClockState = { at: 'rest' };

/** All that the time clock's bar ever does: each stage, what can happen there, and what is asked next. */
export function reactToClock(state: ClockState, event: ClockEvent): Reaction {
  if (event.type === 'pressed') {
    return state.at === 'rest'
      ? [{ at: 'locating', press: event.press }, { type: 'locate' }]
      : [state];
  }
  if (event.type === 'ended') return [AT_REST];

  switch (`${state.at}: ${event.type}` as const) {
    case 'locating: located':
      return onLocated(state, event as EventOf<'located'>);
    case 'checking: checked':
      return onChecked(state, event as EventOf<'checked'>);
    case 'choosing: taskChosen':
      return findShifts(state, (event as EventOf<'taskChosen'>).taskKey);
    case 'findingShifts: shiftsFound':
      return onShiftsFound(state, event as EventOf<'shiftsFound'>);
    case 'choosing: shiftChosen':
      return sendClockIn(state, (event as EventOf<'shiftChosen'>).scheduleKey);
    case 'sending: punched':
      return followUp(state, (event as EventOf<'punched'>).punch);
    case 'sending: answerLost': {
      const { closingPunch } = event as EventOf<'answerLost'>;
      return [{ at: 'unsure', press: state.press, closingPunch }];
    }
    case 'unsure: looked':
      return onLooked(state, event as EventOf<'looked'>);
    default:
      return [state];
  }
}

type EventOf<Type extends ClockEvent['type']> = Extract<ClockEvent, { type: Type }>;

const stopFor = (obstacle: Obstacle): Reaction => [AT_REST, { type: 'tellObstacle', obstacle }];

function onLocated(state: ClockState, { whereabouts }: EventOf<'located'>): Reaction {
  const obstacle = state.press && findObstacle(state.press.rules, whereabouts);
  if (obstacle) return stopFor(obstacle);
  // Where somebody clocks out is judged by the service, which keeps the punch either way.
  return state.press?.act === 'clockOut'
    ? [
        { ...state, at: 'sending' },
        { type: 'clockOut', whereabouts },
      ]
    : [
        { ...state, at: 'checking', whereabouts },
        { type: 'check', position: whereabouts.position },
      ];
}

function findObstacle(rules: ClockRules, whereabouts: Whereabouts): Obstacle | undefined {
  if (!rules.isPlaceChecked) return undefined;
  // A company that wants the place but never asks for it approves of none.
  if (!rules.isPositionNeeded) return 'notApproved';
  if (!whereabouts.isAllowed) return whereabouts.isVague ? 'locationVague' : 'locationOff';
  return whereabouts.position ? undefined : 'notApproved';
}

function onChecked(state: ClockState, { found }: EventOf<'checked'>): Reaction {
  const { act, rules } = state.press as Press;
  const { openPunch, now, clockInData, tasks = clockInData && toClockTasks(clockInData) } = found;
  if (rules.isPlaceChecked && !found.isVerified) return stopFor('notApproved');
  if (act === 'transfer') return [AT_REST, { type: 'openPage', page: 'TransferPage' }];

  // On another phone or at a terminal. One that the service holds something against keeps nobody from a better one.
  if (openPunch && !openPunch.HasError) return [AT_REST, { type: 'tellAlreadyIn' }];
  if (clockInData && hasChoice(clockInData)) {
    return [AT_REST, { type: 'openPage', page: 'ClockInPage' }];
  }

  if (!tasks || countAll(tasks) === 0) return stopFor('noTasks');
  const locationKey = clockInData && findNearest(clockInData)?.locationKey;
  const next: ClockState = { ...state, punch: { startDateTime: now, locationKey } };
  const task = findOnly(tasks);
  return task ? findShifts(next, task.TaskKey) : [{ ...next, at: 'choosing', choice: { tasks } }];
}

const toClockTasks = ({ timeTasks: { items, missing } }: TimePunchClockInData) => ({
  items: items.map(({ taskKey, abbreviation }) => ({
    TaskKey: taskKey,
    Abbreviation: abbreviation,
  })),
  missing,
});

/** Then a page of its own asks for it. */
const hasChoice = ({ timeTasks, assignments, allLocations }: TimePunchClockInData) =>
  [timeTasks, assignments, allLocations].some(
    (list) => countAll(list) > 0 && !findOnly<unknown>(list),
  );

/** Where a punch is made, unless the person says otherwise. */
export const findNearest = ({ recommendedLocations, allLocations }: TimePunchClockInData) =>
  findFirst({ ...allLocations, items: [...recommendedLocations, ...allLocations.items] });

function findShifts(state: ClockState, taskKey: string): Reaction {
  const startDateTime = state.punch?.startDateTime as ServiceMoment;
  return [
    { ...state, at: 'findingShifts', punch: { ...state.punch, taskKey }, chosenKey: taskKey },
    { type: 'findShifts', taskKey, startDateTime },
  ];
}

function onShiftsFound(state: ClockState, { entries }: EventOf<'shiftsFound'>): Reaction {
  const entry = findOnly(entries);
  if (entry || countAll(entries) === 0) return sendClockIn(state, entry?.ScheduleKey);
  if (state.press?.rules.isAssociating) return sendClockIn(state);
  return [{ ...state, at: 'choosing', choice: { entries }, chosenKey: undefined }];
}

function sendClockIn(state: ClockState, scheduleKey?: string): Reaction {
  const punch = { ...state.punch, scheduleKey } as NewPunch;
  return [
    { ...state, at: 'sending', punch, chosenKey: scheduleKey ?? state.chosenKey },
    { type: 'clockIn', punch, whereabouts: state.whereabouts },
  ];
}

function onLooked(state: ClockState, { openPunch }: EventOf<'looked'>): Reaction {
  const isIn = openPunch !== null && !openPunch.HasError;
  const isDone = isIn === (state.press?.act === 'clockIn');
  return isDone ? followUp(state, openPunch ?? state.closingPunch) : [AT_REST];
}

const followUp = ({ press }: ClockState, punch?: CurrentTimePunch): Reaction => [
  { at: 'ending', press },
  { type: 'followUp', punch },
];
