import { NavigationOptions } from 'app/kit';
import { firstScreen, lazy, stack } from 'app/session/navigation/screens';
import { NewSelectCompany as CompanyPicker } from './companies/NewSelectCompany';

export { Logout, SignOut } from './Logout';
export { OIDCLogin } from './OIDCLogin';

export const NewSelectCompany = firstScreen(() => CompanyPicker);

export const ProfileSwitchingNavigator = stack({
  ProfileSwitchingHome: {
    screen: lazy(() => import('./profiles/ProfileSwitching'), 'ProfileSwitching'),
    options: (context) => ({
      ...NavigationOptions('Select Profile', 'user')(context),
      headerShown: false,
    }),
  },
});
