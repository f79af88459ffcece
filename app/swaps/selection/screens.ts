import { comingDetails } from 'app/session/navigation/screens';

export const SwapSchedule = comingDetails('Select Assignment');
export const SwapSelectType = comingDetails('Swap Type');
export const SwapSelectStaff = comingDetails('Select Staff');
