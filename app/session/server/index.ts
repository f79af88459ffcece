export { Api } from './Api';
export { dropEarlyAnswers } from './ahead/earlyAnswers';
export { askLikeLastTime, forgetLastStart } from './ahead/lastStart';
export { watchWorth } from './ahead/worth';
export { cached } from './answers/cached';
export {
  describeError,
  describeFailure,
  ErrorKind,
  getErrorKind,
  getHttpStatus,
  isUnwanted,
} from './answers/errorWords';
export { messageOf } from './answers/responses';
export { askAcrossAbsence } from './askQuestion';
export { baseQueryWithEnhancements } from './baseQuery';
export {
  type Act,
  beginAct,
  getCompanyInView,
  getNamesElsewhere,
  getNamesToKeep,
  getOwnAct,
  isOfPersonHere,
  isOver,
  renewed,
  withItsNames,
  within,
} from './changes/act';
export { askAfresh } from './changes/askAfresh';
export { changeRecord } from './changes/changeRecord';
export { mayLackNews, mayLackNewsOfOthers, noteNews, noteOwnChange } from './changes/news';
export { getLatestArrival } from './changes/onlyOnce';
export {
  answerTo,
  type Outcome,
  outcomeOf,
  outcomeOfRepeatable,
} from './changes/outcome';
export { isAskedWithoutCompany } from './companyHeaderExemptions';
export {
  asOlderCall,
  buildCompanyHeader,
  buildOverrideCompanyHeader,
  getApiUrl,
  getMdmKey,
} from './headers';
export { QueryAuthorizationErrorInterceptor, QueryErrorInterceptor } from './interceptors';
export { configureNetInfo } from './netInfo';
export { fetchAuthHeader } from './token/authHeader';
export { sendSigned } from './token/sendSigned';
export { isCallUnderWay } from './token/tokenRenewal';
