import { comingDetails, comingPage } from 'app/session/navigation/screens';
import { RevealHiddenData } from './security/reveal/RevealHiddenData';

export { ConfirmNewPin } from './security/ConfirmNewPin';
export { ConfirmPin } from './security/ConfirmPin';
export { CreateNewPin } from './security/CreateNewPin';
export { CreatePin } from './security/CreatePin';
export { EnhancedSecurityInfoEntry } from './security/EnhancedSecurityInfoEntry';
export { EnhancedSecurityPicker } from './security/EnhancedSecurityPicker';

/** Lent under the name of the drawer's item, to every one that shows patient data. */
export const revealScreens = { RevealHiddenData };

export const userSettingsScreens = {
  UserSettings: comingPage('User Settings', 'gear'),
  BiometricsAndPinSecurity: comingPage('Biometrics and PIN Security'),
  ContactInformation: comingDetails('Contact Information'),
  ContactInformationServiceProvider: comingDetails('Service Provider'),
};

export const credentialingScreens = { Credentialing: comingPage('Credentialing') };

export const developerScreens = {
  DeveloperOptionsHome: comingPage('Developer Options', 'code'),
  ShowCalendarSkeletonUi: comingDetails('Skeleton UI Screen'),
};
