export {
  findCompany,
  loadWhatNobodyWaitsFor,
  refreshCompany,
  setSelectedCompanyAndLoadUserContext,
} from './companyContext';
export { switchCompany } from './switchCompany';
