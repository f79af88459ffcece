import { tellFailure } from 'app/answers';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { getUserAuthInfo, isSameUser } from 'app/session/auth';
import { getNavItemsInfo } from 'app/session/navItems';
import { answerTo, isOver, renewed, within } from 'app/session/server';
import { beginClockPress, isAwaited } from '../punching/clockPress';
import {
  type ClockCommand,
  type ClockEvent,
  type ClockState,
  getClockState,
  type Press,
  type PunchAct,
  reactToClock,
} from '../state';
import { perform } from './perform';
import { LOOK, tellGivenUp, titleOf } from './pressWords';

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
    const press = { ...dispatch(beginClockPress()), act, rules };
    dispatch(tellClock({ type: 'pressed', press }));
  };

/** Moves the bar's clock on, and has done what it wants next. */
export const tellClock =
  (event: ClockEvent): AppThunk =>
  (dispatch, getState) =>
    dispatch(moveOn(getClockState(getState()), event));

/** A task or a shift: whoever chooses has pressed again. */
export const choose =
  (choice: ClockEvent): AppThunk =>
  (dispatch, getState) => {
    const { press, ...clock } = getClockState(getState());
    // The second of two taps comes while the first is being carried out.
    if (clock.at !== 'choosing' || !press) return;
    dispatch({ type: 'TIME_CLOCK_MOVED', payload: { ...clock, press: renewed(press) } });
    dispatch(tellClock(choice));
  };

/** A choice that its page no longer shows, or that nobody made for long: the punch would begin too early. */
export const closeForgottenChoice =
  (clock?: ClockState): AppThunk =>
  (dispatch, getState) => {
    const choosing = clock ?? getClockState(getState());
    const { at, press } = choosing;
    if (at !== 'choosing' || !press) return;
    if (!isOver(press) && dispatch(isAwaited(press))) return;
    dispatch(moveOn(choosing, { type: 'ended' }));
    dispatch(tellGivenUp(press));
  };

/**
 * A press goes on from its own stage, in its own company. The bar shows that as long as it's the one of that
 * company.
 */
const moveOn =
  (clock: ClockState, event: ClockEvent): AppThunk =>
  (dispatch, getState) => {
    const [next, command] = reactToClock(clock, event);
    if (getClockState(getState()) === clock) dispatch({ type: 'TIME_CLOCK_MOVED', payload: next });
    dispatch(closeForgottenChoice(next));
    const press = next.press ?? clock.press;
    if (command && press) dispatch(carryOut(command, next, press));
  };

const carryOut =
  (command: ClockCommand, clock: ClockState, press: Press): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const readIdToken = () => getUserAuthInfo(getState())?.idToken;
    const pressedBy = readIdToken();
    const work = within(press, () => dispatch(perform(command, press)));
    work.catch((error) => Log.warn(error, { logTag: 'TimeClock' }));

    const end = await answerTo(work, press);
    if (!isSameUser(pressedBy, readIdToken())) return;
    if (end.end !== 'done') {
      dispatch(moveOn(clock, { type: 'ended' }));
      tellFailure(titleOf(press), end, LOOK);
    } else if (end.answer) {
      dispatch(moveOn(clock, end.answer));
    }
  };
