import { tellFailure } from 'app/answers';
import { AFRESH } from 'app/foundation/emptySplitApi';
import type { AppThunk } from 'app/foundation/state';
import { doubtPosition, type Position } from 'app/platform/location/location';
import { navigate } from 'app/session/navigation';
import { isOver, type Outcome, within } from 'app/session/server';
import { clockInDataArgs, timeClockApi } from '../api';
import { hideClockNews, showClockSuccess } from '../clockToasts';
import {
  fetchDateTimeNow,
  fetchGeoVerified,
  fetchTimeClockScheduleEntries,
  fetchTimeClockTasks,
} from '../punching/clockQuestions';
import { clockIn, clockOut } from '../punching/punches';
import { steadyHand } from '../punching/steadyHand';
import {
  type ClockCommand,
  type ClockEvent,
  type CurrentTimePunch,
  clearSelectedKeys,
  type Found,
  type Press,
} from '../state';
import { followUpClockIn, followUpClockOut } from './followUp';
import { LOOK, leadToChoice, tellGivenUp, tellObstacle, titleOf } from './pressWords';
import { findWhereabouts } from './whereabouts';

/** What the clock wants done next, in the company of its press. */
export const perform =
  (command: ClockCommand, press: Press): AppThunk<Promise<ClockEvent | undefined>> =>
  async (dispatch) => {
    switch (command.type) {
      case 'locate': {
        hideClockNews();
        const { isPositionNeeded, isPlaceChecked: mustBeExact } = press.rules;
        const whereabouts = isPositionNeeded
          ? await findWhereabouts({ isAsking: press.act !== 'transfer', mustBeExact })
          : { isAllowed: false };
        return { type: 'located', whereabouts };
      }
      case 'check':
        return { type: 'checked', found: await dispatch(findOut(press, command.position)) };
      case 'findShifts': {
        const { taskKey, startDateTime } = command;
        const entries = await dispatch(fetchTimeClockScheduleEntries(taskKey, startDateTime));
        return { type: 'shiftsFound', entries };
      }
      case 'clockIn': {
        const outcome = await dispatch(clockIn(command.punch, command.whereabouts));
        return readOutcome(press, outcome, outcome?.end === 'done' ? outcome.answer : undefined);
      }
      case 'clockOut': {
        // The service forgets it for the bar as soon as it is closed.
        const { initiate } = timeClockApi.endpoints.timeClockGetCurrentPunch;
        // What a bar that was long in view knows may be of a punch that has ended at a terminal.
        const isFresh = { subscribe: false, forceRefetch: FRESH_SECONDS };
        const punch = await dispatch(initiate({ companyKey: press.companyKey }, isFresh)).unwrap();
        const outcome = await within(press, () => dispatch(clockOut(command.whereabouts, punch)));
        return readOutcome(press, outcome, punch ?? undefined);
      }
      case 'followUp': {
        steadyHand.await();
        const followUp = press.act === 'clockIn' ? followUpClockIn : followUpClockOut;
        await dispatch(followUp(press, command.punch));
        return { type: 'ended' };
      }
      case 'openPage':
        if (isOver(press)) dispatch(tellGivenUp(press));
        else dispatch(leadToChoice(press, 'Go On', openNewPunch(command.page)));
        return undefined;
      case 'tellObstacle':
        if (command.obstacle === 'notApproved') doubtPosition();
        tellObstacle(press, command.obstacle);
        return undefined;
      case 'tellAlreadyIn':
        showClockSuccess('Already Clocked In', press);
        return undefined;
    }
  };

const openNewPunch =
  (page: 'ClockInPage' | 'TransferPage'): AppThunk =>
  (dispatch) => {
    dispatch(clearSelectedKeys('clockIn'));
    dispatch(navigate(page));
  };

function readOutcome(
  press: Press,
  outcome: Outcome | undefined,
  punch?: CurrentTimePunch,
): ClockEvent {
  if (!outcome) return { type: 'ended' };
  if (outcome.end === 'done') return { type: 'punched', punch };
  tellFailure(titleOf(press), outcome, LOOK);
  return outcome.end === 'unknown'
    ? { type: 'answerLost', closingPunch: punch }
    : { type: 'ended' };
}

const FRESH_SECONDS = 60;

/** All at once: whoever stands at the door waits for a single answer. */
const findOut =
  ({ act, rules, companyKey }: Press, position?: Position): AppThunk<Promise<Found>> =>
  async (dispatch) => {
    const { timeClockGetCurrentPunch, timeClockLocationFetchTimePunchClockInData } =
      timeClockApi.endpoints;
    const fetchClockInData = () =>
      dispatch(
        timeClockLocationFetchTimePunchClockInData.initiate(
          clockInDataArgs(companyKey, position),
          AFRESH,
        ),
      ).unwrap();
    const [isVerified, openPunch, now, clockInData, tasks] = await Promise.all([
      position && dispatch(fetchGeoVerified(position)),
      dispatch(timeClockGetCurrentPunch.initiate({ companyKey }, AFRESH)).unwrap(),
      dispatch(fetchDateTimeNow()),
      rules.isAssociating ? fetchClockInData() : undefined,
      rules.isAssociating || act === 'transfer'
        ? undefined
        : dispatch(fetchTimeClockTasks(position)),
    ]);
    return { isVerified, openPunch, now, clockInData, tasks };
  };
