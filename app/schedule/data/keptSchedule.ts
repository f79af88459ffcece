import { createContext } from 'react';
import type { ScheduleState } from './scheduleReducer';

/**
 * Where a screen keeps its schedule while it doesn't draw it: back from an assignment's details, it
 * shows at once what it showed before, and loads it again. The screen goes, and this with it, when
 * somebody signs out or changes company.
 */
export const KeptSchedule = createContext<{ current?: ScheduleState } | undefined>(undefined);
