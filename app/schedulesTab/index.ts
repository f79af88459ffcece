export { ScheduleOfView } from './views/ScheduleOfView';
