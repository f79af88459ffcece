export { RevealHiddenData } from './security/reveal/RevealHiddenData';
