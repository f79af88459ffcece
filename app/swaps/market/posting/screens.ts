import { comingDetails } from 'app/session/navigation/screens';

export const SwapAvailableShift = comingDetails('Available Shifts');
export const SwapAvailableShiftTypeSelect = comingDetails('Available Shifts');
