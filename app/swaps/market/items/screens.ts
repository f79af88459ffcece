import { comingDetails } from 'app/session/navigation/screens';

export const SwapMarketDetails = comingDetails('Shift Details');
