import { NavigationOptions } from 'app/kit';
import { stack } from 'app/session/navigation/screens';
import { ProfileSwitching } from './ProfileSwitching';

export const ProfileSwitchingNavigator = stack({
  ProfileSwitchingHome: {
    screen: ProfileSwitching,
    options: (context) => ({
      ...NavigationOptions('Select Profile', 'user')(context),
      headerShown: false,
    }),
  },
});
