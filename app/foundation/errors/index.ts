export { endpointsToIgnoreForStatus } from './apiFailures';
export {
  handleAsSpecificErrorIfAppropriate,
  handleUnhandledRejection,
  onApplicationError,
  registerGlobalErrorHandler,
} from './applicationErrors';
export { describeWithoutValues } from './describeWithoutValues';
export {
  ApiError,
  BugsnagContextError,
  ErrorContext,
  type FailedResponse,
  getHashCodeFromString,
  isServerResponse,
  NativeError,
  ResumeError,
  signedOut,
  TIMED_OUT,
  TOO_LATE,
  UnhandledPromiseRejectionError,
} from './errorTypes';
export {
  bugsnagShouldIgnoreEndpoint,
  shouldReportErrorToBugsnag,
} from './reportingFilter';
export { withReason } from './withReason';
