export * from './actions';
export * from './state';
export { isUserInResetPinFlow, isValidUserSessionElseLogout } from './userSession';
