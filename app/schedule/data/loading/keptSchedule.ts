import { createContext, type RefObject } from 'react';
import type { ScheduleState } from './scheduleState';

interface SchedulePage {
  /** What the schedule showed last, for as long as the page is there. */
  kept: RefObject<ScheduleState | undefined>;
  /** For which schedule the default of list or month was taken: from there on the person decides. */
  modeTakenFor: RefObject<string | undefined>;
  /** A page that is still to be seen behind another leaves the date and the search to that one. */
  isInFront: boolean;
}

/** The page that a schedule stands on, where it is drawn inside a `WhileInView`. */
export const SchedulePageContext = createContext<SchedulePage | undefined>(undefined);
