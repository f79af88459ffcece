import { lazy, neverCaptured } from 'app/session/navigation/screens';

export const DailyCaseDetails = neverCaptured(
  lazy(() => import('./DailyCaseDetails'), 'DailyCaseDetails'),
);
export const DailyCaseSurgeonDetails = neverCaptured(
  lazy(() => import('./DailyCaseSurgeonDetails'), 'DailyCaseSurgeonDetails'),
);
