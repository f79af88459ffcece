export { availabilityStyles, DayAvailabilityMark, reasonsOf } from './DayAvailabilityMark';
export { ScheduleCalendar } from './ScheduleCalendar';
