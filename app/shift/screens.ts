import { lazy } from 'app/session/navigation/screens';

/** Lent under the name of the stack: an entry, and the page to whoever works there. */
export const entryScreens = {
  ScheduleEntryDetails: lazy(() => import('./ScheduleEntryDetails'), 'ScheduleEntryDetails'),
  SendPage: lazy(() => import('./sendPage/SendPage'), 'SendPage'),
};
