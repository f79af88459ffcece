export {
  fetchUserCompanies,
  loadWhatNobodyWaitsFor,
  refreshCompany,
  setSelectedCompanyAndLoadUserContext,
} from './companyContext';
export { switchCompany } from './switchCompany';
