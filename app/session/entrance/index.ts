export { askToSignOut } from './askToSignOut';
