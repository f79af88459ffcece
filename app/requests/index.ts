export * from './api';
export * from './decisions';
export { confirmRequestDays } from './making/confirmRequestDays';
export { fetchRequestSchedule } from './making/fetchRequestSchedule';
export {
  submitAddRequestSplits,
  submitRequestValidationWaitlistData,
  submitWaitlistRequest,
} from './making/submit';
export * from './making/submitGuidedRequest';
export * from './state';
