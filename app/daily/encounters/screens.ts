import { lazy, neverCaptured } from 'app/session/navigation/screens';

export const EncounterDetails = neverCaptured(
  lazy(() => import('./EncounterDetails'), 'EncounterDetails'),
);
export const EncounterStaffMemberDetails = neverCaptured(
  lazy(() => import('./EncounterStaffMemberDetails'), 'EncounterStaffMemberDetails'),
);
