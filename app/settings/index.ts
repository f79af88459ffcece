export { AuthPreference } from './security/AuthPreference';
export { RevealHiddenData } from './security/reveal/RevealHiddenData';
