import { lazy, neverCaptured } from 'app/session/navigation/screens';

export const DailyHome = neverCaptured(lazy(() => import('./Daily'), 'DailyHome'));
export const NewDailyHome = neverCaptured(lazy(() => import('./Daily'), 'NewDailyHome'));
