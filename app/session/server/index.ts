export { Api } from './Api';
export { fetchAuthHeader } from './authHeader';
export { ApiTags, baseQueryWithEnhancements } from './baseQuery';
export {
  describeError,
  describeFailure,
  ErrorKind,
  getErrorKind,
  getHttpStatus,
} from './errorWords';
export {
  buildCompanyHeader,
  buildMdmHeader,
  buildOverrideCompanyHeader,
  CompanyHeaderName,
  getApiUrl,
  getMdmKey,
  MDM_KEY_HEADER,
  OverrideCompanyHeaderName,
} from './headers';
export { QueryAuthorizationErrorInterceptor, QueryErrorInterceptor } from './interceptors';
export { configureNetInfo } from './netInfo';
export { getFlattenedErrorsFromResponse, handleFetchResponse } from './responses';
