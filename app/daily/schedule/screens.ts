import { comingDetails } from 'app/session/navigation/screens';

export const ScheduleDailySchedule = comingDetails('Capacity Schedule');
export const ScheduleDailyScheduleLegacy = comingDetails('Schedules');
