import { lazy } from 'app/session/navigation/screens';

export const clockOutScreens = {
  ClockOutPage: lazy(() => import('./ClockOutPage'), 'ClockOutPage'),
  ClockOutAttestation: lazy(() => import('./ClockOutAttestation'), 'ClockOutAttestation'),
  ClockOutSelectOverride: lazy(() => import('./ClockOutSelectOverride'), 'ClockOutSelectOverride'),
};

/** Also chosen for a punch that is put right, and so in every stack with one. */
export const ClockOutSelectOverrideList = lazy(
  () => import('./ClockOutSelectOverrideList'),
  'ClockOutSelectOverrideListPage',
);
