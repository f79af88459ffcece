import { comingDetails } from 'app/session/navigation/screens';

export const SwapMarketHistory = comingDetails('Available Shifts');
export const SwapMarketCondensed = comingDetails('Available Shifts');
export const SwapMarketSelectStaff = comingDetails('Select Staff');
