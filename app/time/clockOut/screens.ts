import { comingDetails, lazy } from 'app/session/navigation/screens';

export const clockOutScreens = {
  ClockOutPage: comingDetails('Time Clock'),
  ClockOutAttestation: comingDetails('Time Clock'),
  ClockOutSelectOverride: comingDetails('Time Clock'),
  TransferPage: comingDetails('Time Clock'),
};

/** Also chosen for a punch that is put right, and so in every stack with one. */
export const ClockOutSelectOverrideList = comingDetails('Meal Break Override');

export const TimeClockHome = lazy(() => import('./TimeClockWebPage'), 'TimeClockWebPage');
