export { comingPage } from './comingPages';
export { MainDrawerNavigator } from './MainDrawerNavigator';
