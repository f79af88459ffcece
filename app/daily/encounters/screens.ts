import { comingDetails, neverCaptured } from 'app/session/navigation/screens';

export const EncounterDetails = neverCaptured(comingDetails('Encounter Detail'));
export const EncounterStaffMemberDetails = neverCaptured(comingDetails('Staff Member'));
