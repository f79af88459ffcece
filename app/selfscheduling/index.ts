export * from './api';
export { presentSelfSchedulingFeedback } from './claiming/feedback';
export { openSelfSchedulingPeriod } from './periods/openPeriod';
export * from './state';
