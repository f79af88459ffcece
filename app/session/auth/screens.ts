export { Logout } from './Logout';
export { OIDCLogin } from './OIDCLogin';
