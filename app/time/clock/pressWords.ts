import { leadOn, tellUntilRead } from 'app/answers';
import { TOO_LATE } from 'app/foundation/errors';
import type { AppThunk } from 'app/foundation/state';
import { AlertLevel } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { describeError, withItsNames } from 'app/session/server';
import { keepUntilNextPunch } from '../clockToasts';
import { isAwaited } from '../punching/clockPress';
import type { Obstacle, Press } from '../state';

// What is told of a press of the bar that came to nothing.

export const titleOf = ({ act }: Press) =>
  act === 'clockOut' ? 'Clock Out Error' : 'Clock In Error';

export const LOOK = { level: AlertLevel.Info, showCancel: false };

/** A title where it isn't that of every error. */
const OBSTACLES: Record<Obstacle, { title?: string; text: string }> = {
  locationOff: {
    title: 'Device location services disabled',
    text: 'Please enable in settings for your clock in to be geo-verified.',
  },
  locationVague: {
    title: 'Precise location needed',
    text: 'Only your approximate location is allowed. Please allow the precise one in settings for your clock in to be geo-verified.',
  },
  notApproved: {
    text: 'Your time punch was not saved. Please try again from an approved location with your location services enabled.',
  },
  noTasks: {
    text: 'There is nothing here that you can clock in to. Please contact your administrator.',
  },
};

export function tellObstacle(press: Press, obstacle: Obstacle): void {
  const { title = titleOf(press), text } = OBSTACLES[obstacle];
  tellUntilRead(title, withItsNames(press, text), LOOK);
}

const NOT_YET = {
  clockIn: 'Not Clocked In Yet',
  clockOut: 'Not Clocked Out Yet',
  transfer: 'Not Transferred Yet',
};

/** There is something to choose first: whoever went elsewhere meanwhile isn't fetched back. */
export const leadToChoice =
  (press: Press, button: string, to: AppThunk<unknown>, isThere?: AppThunk<boolean>): AppThunk =>
  (dispatch) => {
    const { act, routeKey } = press;
    const way = { act: press, routeKey, told: NOT_YET[act], button, to, isThere };
    keepUntilNextPunch(dispatch(leadOn(way)));
  };

/** Nobody has seen the choice, or has forgotten what it was for. */
export const tellGivenUp =
  (press: Press): AppThunk =>
  (dispatch) => {
    if (dispatch(isAwaited(press))) {
      tellUntilRead(titleOf(press), describeError({ error: TOO_LATE }), LOOK);
    } else {
      dispatch(leadToChoice(press, 'Go Back', navigate('HomeHome'), isAwaited(press)));
    }
  };
