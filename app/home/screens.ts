import { firstScreen } from 'app/session/navigation/screens';
import { Home } from './Home';

export const homeScreens = { HomeHome: firstScreen(() => Home) };
