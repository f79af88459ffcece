export { MainDrawerNavigator } from './MainDrawerNavigator';
