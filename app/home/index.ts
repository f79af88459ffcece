export { askForHome, prepareHome } from './askForHome';
