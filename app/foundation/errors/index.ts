export { endpointsToIgnoreForStatus, handleApiError, shouldEmitErrorEvent } from './apiFailures';
export {
  handleAsSpecificErrorIfAppropriate,
  handleNativeError,
  handleUnhandledRejection,
  isInsufficientStorageError,
  isNativeError,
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
  TIMED_OUT,
  TOO_LATE,
  UnhandledPromiseRejectionError,
} from './errorTypes';
export {
  bugsnagOnErrorHandler,
  bugsnagShouldIgnoreEndpoint,
  shouldReportErrorToBugsnag,
} from './reportingFilter';
export { withReason } from './withReason';
