export * from './api';
export { presentSelfSchedulingFeedback } from './claiming/feedback';
export * from './state';
