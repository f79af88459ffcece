export { fetchMyCompanies } from './companyActions';
export {
  findCompany,
  loadWhatNobodyWaitsFor,
  refreshCompany,
  setSelectedCompanyAndLoadUserContext,
} from './companyContext';
export { fetchFeatures, fetchFeaturesAsync } from './features';
export { leadIntoCompany } from './leadIntoCompany';
export { switchCompany } from './switchCompany';
export {
  fetchCurrentUserAndSecurityInfo,
  fetchSelectedUserProfile,
  fetchUserProfiles,
  selectUserProfile,
  updateUserInfo,
} from './userActions';
export { isUserInResetPinFlow } from './userSession';
