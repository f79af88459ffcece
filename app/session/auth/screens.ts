export { Logout, SignOut } from './Logout';
export { OIDCLogin } from './OIDCLogin';
