export { loadWhatNobodyWaitsFor, setSelectedCompanyAndLoadUserContext } from './companyContext';
export { switchCompany } from './switchCompany';
