import { IconType, NavigationOptions } from 'app/kit';
import { scheduleSettingsScreens } from 'app/schedule/screens';
import { stack } from 'app/session/navigation/screens';
import { credentialingScreens, developerScreens, userSettingsScreens } from 'app/settings/screens';

export const Credentialing = {
  screen: stack(credentialingScreens),
  options: NavigationOptions('Credentialing', 'file-certificate', IconType.FontAwesome5Pro),
};

export const DeveloperOptions = {
  screen: stack(developerScreens),
  options: NavigationOptions('Developer Options', 'code', IconType.Material),
};

export const UserSettings = {
  screen: stack({ ...userSettingsScreens, ...scheduleSettingsScreens }),
  options: NavigationOptions('User Settings', 'gear'),
};
