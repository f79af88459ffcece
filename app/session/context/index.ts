export { setSelectedCompanyAndLoadUserContext } from './companyContext';
export {
  isUserAuthenticated,
  isUserInResetPinFlow,
  isValidUserSessionElseLogout,
} from './userSession';
