import { tellFailure, tellUntilRead } from 'app/answers';
import { AFRESH } from 'app/foundation/emptySplitApi';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { AlertLevel } from 'app/kit';
import type { Position } from 'app/platform/location/location';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { describeFailure, type Outcome } from 'app/session/server';
import { clockInDataArgs, timeClockApi } from '../api';
import { hideClockSuccess, showClockSuccess } from '../clockToasts';
import {
  fetchDateTimeNow,
  fetchGeoVerified,
  fetchTimeClockScheduleEntries,
  fetchTimeClockTasks,
} from '../punching/clockQuestions';
import { clockIn, clockOut, describePunchErrors } from '../punching/punches';
import { steadyHand } from '../punching/steadyHand';
import {
  type ClockCommand,
  type ClockEvent,
  type CurrentTimePunch,
  clearSelectedKeys,
  type Found,
  getClockState,
  type Obstacle,
  type Press,
  type PunchAct,
  reactToClock,
} from '../state';
import { followUpClockIn, followUpClockOut } from './followUp';
import { findWhereabouts } from './whereabouts';

let lastPressId = 0;

/** A button of the bar. While anything is under way it does nothing. */
export const pressClock =
  (act: PunchAct): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const navItems = getNavItemsInfo(state);
    const rules = {
      isAssociating: isFeatureEnabled(state, FeatureKey.MobileLocationClockInAssociation),
      isPositionNeeded: navItems?.IsTimeClockGeoVerificationRequired ?? false,
      isPlaceChecked: navItems?.IsValidTimeClockGeoVerificationRequired ?? false,
    };
    dispatch(tellClock({ type: 'pressed', press: { id: ++lastPressId, act, rules } }));
  };

/** Moves the clock on, and has done what it wants next. */
export const tellClock =
  (event: ClockEvent): AppThunk =>
  (dispatch, getState) => {
    const before = getClockState(getState());
    const [clock, command] = reactToClock(before, event);
    if (clock !== before) dispatch({ type: 'TIME_CLOCK_MOVED', payload: clock });
    const press = clock.press ?? before.press;
    if (command && press) dispatch(carryOut(command, press));
  };

/** What comes of it counts only while the press does: another company may have been opened since. */
const carryOut =
  (command: ClockCommand, press: Press): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = () => getClockState(getState()).press?.id === press.id;
    const { Name } = getSelectedCompanyOrThrow(getState());
    try {
      const event = await dispatch(perform(command, press));
      if (event && isCurrent()) dispatch(tellClock(event));
      else if (event?.type === 'punched') showClockSuccess(successOf(press), Name);
    } catch (error) {
      Log.warn(error, { logTag: 'TimeClock' });
      if (!isCurrent()) return;
      dispatch(tellClock({ type: 'ended' }));
      tellUntilRead(titleOf(press), await describeFailure(error), LOOK);
    }
  };

const perform =
  (command: ClockCommand, press: Press): AppThunk<Promise<ClockEvent | undefined>> =>
  async (dispatch, getState) => {
    switch (command.type) {
      case 'locate': {
        hideClockSuccess();
        const { isPositionNeeded } = press.rules;
        const whereabouts = isPositionNeeded
          ? await findWhereabouts(press.act !== 'transfer')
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
        const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
        const { initiate } = timeClockApi.endpoints.timeClockGetCurrentPunch;
        // What a bar that was long in view knows may be of a punch that has ended at a terminal.
        const isFresh = { subscribe: false, forceRefetch: FRESH_SECONDS };
        const punch = await dispatch(initiate({ companyKey }, isFresh)).unwrap();
        const outcome = await dispatch(clockOut(command.whereabouts, punch));
        return readOutcome(press, outcome, punch ?? undefined);
      }
      case 'followUp': {
        steadyHand.await();
        const followUp = press.act === 'clockIn' ? followUpClockIn : followUpClockOut;
        await dispatch(followUp(command.punch));
        return { type: 'ended' };
      }
      case 'openPage':
        // Whoever went elsewhere meanwhile isn't fetched back.
        if (navigationSelectors.getCurrentRouteName(getState()) !== 'HomeHome') return undefined;
        dispatch(clearSelectedKeys('clockIn'));
        dispatch(navigate(command.page));
        return undefined;
      case 'tellObstacle': {
        const { title = titleOf(press), text } = OBSTACLES[command.obstacle];
        await tellUntilRead(title, text, LOOK);
        return undefined;
      }
      case 'tellErrors':
        await tellUntilRead(titleOf(press), describePunchErrors(command.punch), LOOK);
        return undefined;
    }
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
  ({ act, rules }: Press, position?: Position): AppThunk<Promise<Found>> =>
  async (dispatch, getState) => {
    const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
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

const successOf = ({ act }: Press) =>
  act === 'clockOut' ? 'Clock Out Successful!' : 'Successfully Clocked In';

const titleOf = ({ act }: Press) => (act === 'clockOut' ? 'Clock Out Error' : 'Clock In Error');

/** A title where it isn't that of every error. */
const OBSTACLES: Record<Obstacle, { title?: string; text: string }> = {
  locationOff: {
    title: 'Device location services disabled',
    text: 'Please enable in settings for your clock in to be geo-verified.',
  },
  notApproved: {
    text: 'Your time punch was not saved. Please try again from an approved location with your location services enabled.',
  },
  noTasks: {
    text: 'There is nothing here that you can clock in to. Please contact your administrator.',
  },
};

const LOOK = { level: AlertLevel.Info, showCancel: false };
