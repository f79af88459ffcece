export * from './api';
export * from './clockToasts';
export * from './punching/clockQuestions';
export * from './punching/punches';
export { ScheduleBars } from './ScheduleBars';
