export { ConfirmNewPin } from './security/ConfirmNewPin';
export { ConfirmPin } from './security/ConfirmPin';
export { CreateNewPin } from './security/CreateNewPin';
export { CreatePin } from './security/CreatePin';
export { EnhancedSecurityInfoEntry } from './security/EnhancedSecurityInfoEntry';
export { EnhancedSecurityPicker } from './security/EnhancedSecurityPicker';
export { RevealHiddenData } from './security/reveal/RevealHiddenData';
