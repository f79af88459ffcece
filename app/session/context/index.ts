export { setSelectedCompanyAndLoadUserContext } from './companyContext';
export { switchCompany } from './switchCompany';
export { switchProfile } from './switchProfile';
export {
  isUserAuthenticated,
  isUserInResetPinFlow,
  isValidUserSessionElseLogout,
} from './userSession';
