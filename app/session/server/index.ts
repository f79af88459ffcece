export { CompanyHeaderName } from 'app/session/companies/state';
export { Api } from './Api';
export { askAfresh } from './askAfresh';
export { fetchAuthHeader } from './authHeader';
export { ApiTags, baseQueryWithEnhancements } from './baseQuery';
export { cached } from './cached';
export { changeRecord } from './changeRecord';
export { isAskedWithoutCompany } from './companyHeaderExemptions';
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
  getApiUrl,
  getMdmKey,
  MDM_KEY_HEADER,
  OverrideCompanyHeaderName,
} from './headers';
export { QueryAuthorizationErrorInterceptor, QueryErrorInterceptor } from './interceptors';
export { configureNetInfo } from './netInfo';
export { type Outcome, outcomeOf, outcomeOfRepeatable } from './outcome';
export { getFlattenedErrorsFromResponse, handleFetchResponse, messageOf } from './responses';
