import { comingDetails, neverCaptured } from 'app/session/navigation/screens';

export const DailyCaseDetails = neverCaptured(comingDetails('Case Detail'));
export const DailyCaseSurgeonDetails = neverCaptured(comingDetails('Surgeon'));
