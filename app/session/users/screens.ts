import { NavigationOptions } from 'app/kit';
import { lazy, stack } from 'app/session/navigation/screens';

export const ProfileSwitchingNavigator = stack({
  ProfileSwitchingHome: {
    screen: lazy(() => import('./ProfileSwitching'), 'ProfileSwitching'),
    options: (context) => ({
      ...NavigationOptions('Select Profile', 'user')(context),
      headerShown: false,
    }),
  },
});
