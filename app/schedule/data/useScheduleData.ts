import type { ScheduleData, ScheduleDataOptions } from './scheduleData';

/** The schedule that a screen shows, loaded as the selected date moves. */
export declare function useScheduleData(options: ScheduleDataOptions): ScheduleData;
