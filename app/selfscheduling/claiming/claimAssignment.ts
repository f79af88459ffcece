import type { DozaraDate } from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import type { AppDispatch, AppThunk } from 'app/foundation/state';
import { refreshScheduleEntries, setScheduleNeedsRefresh } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { askAfresh, getOwnAct, outcomeOf } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import { endSwapsOf } from 'app/swaps';
import { selfschedulingApi } from '../api';
import {
  type ClaimEnd,
  type PlannedAssignment,
  type SelfSchedulingActionResult,
  SelfSchedulingAssignmentActionType,
  selfSchedulingActions,
  selfSchedulingSelectors,
} from '../state';
import { nameDay } from './nameDay';
import { type ChosenAssignment, showInMonth } from './showInMonth';
import { hideLastClaim, tellOfClaim } from './tellOfClaim';
import { toTimeOfDay } from './timeOfDay';

/** For an answer: after that, nobody knows what the service made of it. */
const PATIENCE_MS = 15_000;

/** Undefined: another one is on its way, so this was never sent. The person has been told of any end. */
type Claiming = AppThunk<Promise<ClaimEnd | undefined>>;

const { Claim, Remove } = SelfSchedulingAssignmentActionType;
const {
  selfSchedulingClaimAssignment,
  selfSchedulingCancel,
  selfSchedulingListPlannedAssignments,
} = selfschedulingApi.endpoints;

/** It's theirs only once the service has said so: others claim too. */
export function claimAssignment(day: DozaraDate, chosen: ChosenAssignment): Claiming {
  const { taskKey } = chosen.task;
  const startTime = toTimeOfDay(chosen.startTime);
  const endTime = toTimeOfDay(chosen.endTime);
  return change(Claim, day, {
    chosen,
    name: [taskKey, startTime, endTime].join(),
    send: (of, dispatch) =>
      dispatch(selfSchedulingClaimAssignment.initiate({ ...of, taskKey, startTime, endTime })),
    isDoneIn: (held) =>
      held.some(
        (one) =>
          one.taskKey === taskKey &&
          toTimeOfDay(one.startDateTime) === startTime &&
          toTimeOfDay(one.endDateTime) === endTime,
      ),
  });
}

/** Gives back what the person holds. */
export function cancelAssignment(
  day: DozaraDate,
  scheduleEntryKey: string,
  chosen: ChosenAssignment,
): Claiming {
  const cancel = change(Remove, day, {
    chosen,
    name: scheduleEntryKey,
    send: (of, dispatch) => dispatch(selfSchedulingCancel.initiate({ ...of, scheduleEntryKey })),
    isDoneIn: (held, isAll) =>
      isAll && held.every((one) => one.scheduleEntryKey !== scheduleEntryKey),
  });
  return async (dispatch) => {
    const end = await dispatch(cancel);
    if (end === 'granted') dispatch(endSwapsOf({ ScheduleKey: scheduleEntryKey }));
    return end;
  };
}

interface OfDay {
  companyKey: string;
  scheduleViewKey: string;
  scheduleViewPeriodKey: string;
  date: string;
}

interface Call<Answer> {
  unwrap: () => Promise<Answer>;
  abort: () => void;
}

interface Change {
  chosen: ChosenAssignment;
  /** Of the assignment, on that day. */
  name: string;
  send: (of: OfDay, dispatch: AppDispatch) => Call<SelfSchedulingActionResult>;
  /** Of all that the person holds on that day. `isAll`: nothing of it is missing. */
  isDoneIn: (held: PlannedAssignment[], isAll: boolean) => boolean;
}

let lastId = 0;

function change(
  action: SelfSchedulingAssignmentActionType,
  day: DozaraDate,
  { chosen, name, send, isDoneIn }: Change,
): Claiming {
  return async (dispatch, getState) => {
    const period = selfSchedulingSelectors.getSelectedSelfSchedulingPeriod(getState());
    if (!period || selfSchedulingSelectors.getRunningClaim(getState())) return undefined;

    const userKey = getCurrentUser(getState())?.UserKey;
    const act = { ...getOwnAct(), recordName: nameDay(day, getSelectedCompanyOrThrow(getState())) };
    const { companyKey = '' } = act;
    const { scheduleViewKey, key } = period;
    const date = day.formatAsYearMonthDay();
    const id = ++lastId;
    dispatch(selfSchedulingActions.moveClaim({ type: 'asked', id, action, date }));
    hideLastClaim();

    async function isHeldAsAsked(): Promise<boolean> {
      const question = askAfresh(selfSchedulingListPlannedAssignments, {
        companyKey,
        schedulePeriodKey: key,
        scheduleViewKey,
        date: day.formatAsShortDate(),
      });
      const { items = [], assignmentOptions = [] } = await inTime(dispatch(question));
      const rows = countGaps([...items, ...assignmentOptions]);
      const held = rows.items.filter((one) => one.scheduleEntryKey);
      return isDoneIn(held, rows.missing === 0);
    }

    let failure: unknown;
    const of = { companyKey, scheduleViewKey, scheduleViewPeriodKey: key, date };
    function claim() {
      const call = send(of, dispatch);
      return inTime(call.unwrap(), call.abort).catch((error) => {
        failure = error;
        throw error;
      });
    }
    const clues = {
      once: [action, key, date, name].join(' '),
      // Months can be slow.
      isSeenLate: true,
      refusalIn: ({ error }: SelfSchedulingActionResult) => error || undefined,
      // What isn't there yet may still come: the service can be slow, too.
      // Nor does anybody wait for a second look.
      wasDone: () =>
        isHeldAsAsked().then(
          (isDone) => isDone || undefined,
          () => undefined,
        ),
    };
    const outcome = await outcomeOf(claim, clues, act);

    const end = ENDS[outcome.end];
    if (end === 'granted') {
      dispatch(showInMonth({ action, companyKey, periodKey: key, date }, chosen));
    }
    dispatch(selfSchedulingActions.moveClaim({ type: 'ended', id, end }));
    // The phone may be in other hands by now.
    if (getCurrentUser(getState())?.UserKey !== userKey) return end;
    dispatch(tellOfClaim({ act, periodKey: key }, action, outcome, failure));
    if (end !== 'refused') {
      dispatch(setScheduleNeedsRefresh());
      dispatch(refreshScheduleEntries());
    }
    return end;
  };
}

const ENDS = { done: 'granted', refused: 'refused', unknown: 'lost' } as const;

/** Rejects a call that is still unanswered then as one that may have been heard. */
function inTime<Answer>(answer: Promise<Answer>, abort?: () => void): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject({ mayBeDone: true });
      abort?.();
    }, PATIENCE_MS);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
