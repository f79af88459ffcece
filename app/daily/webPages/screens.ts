import { comingPage, neverCaptured } from 'app/session/navigation/screens';

export const DailyHome = neverCaptured(comingPage('Daily'));
export const NewDailyHome = neverCaptured(comingPage('Capacity'));
