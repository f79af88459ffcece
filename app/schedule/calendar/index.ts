export {
  availabilityStyles,
  DayAvailabilityMark,
  reasonsOf,
} from './DayAvailabilityMark';
export { ScheduleCalendar, SwipeDirection } from './ScheduleCalendar';
