import { lazy } from 'app/session/navigation/screens';

/** Before and above the app: who can't prove who they are doesn't get past them. */
export const securityScreens = {
  EnhancedSecurityPicker: lazy(
    () => import('./security/EnhancedSecurityPicker'),
    'EnhancedSecurityPicker',
  ),
  EnhancedSecurityInfoEntry: lazy(
    () => import('./security/EnhancedSecurityInfoEntry'),
    'EnhancedSecurityInfoEntry',
  ),
  CreatePin: lazy(() => import('./security/CreatePin'), 'CreatePin'),
  ConfirmPin: lazy(() => import('./security/ConfirmPin'), 'ConfirmPin'),
  CreateNewPin: lazy(() => import('./security/CreateNewPin'), 'CreateNewPin'),
  ConfirmNewPin: lazy(() => import('./security/ConfirmNewPin'), 'ConfirmNewPin'),
};

/** Lent under the name of the drawer's item, to every one that shows patient data. */
export const revealScreens = {
  RevealHiddenData: lazy(() => import('./security/reveal/RevealHiddenData'), 'RevealHiddenData'),
};

export const userSettingsScreens = {
  UserSettings: lazy(() => import('./user/UserSettingsPage'), 'UserSettingsPage'),
  BiometricsAndPinSecurity: lazy(
    () => import('./user/BiometricsAndPinSecurityPage'),
    'BiometricsAndPinSecurityPage',
  ),
  ContactInformation: lazy(
    () => import('./contact/ContactInformationPage'),
    'ContactInformationPage',
  ),
  ContactInformationServiceProvider: lazy(
    () => import('./contact/SelectServiceProviderPage'),
    'SelectServiceProviderPage',
  ),
};

export const credentialingScreens = {
  Credentialing: lazy(() => import('./credentialing/CredentialingPage'), 'CredentialingPage'),
};

export const developerScreens = {
  DeveloperOptionsHome: lazy(() => import('./developer/DeveloperOptions'), 'DeveloperOptions'),
  ShowCalendarSkeletonUi: lazy(
    () => import('./developer/SkeletonScreenWrapperComponent'),
    'SkeletonScreenWrapperComponent',
  ),
};
