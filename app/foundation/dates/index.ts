export * from './DozaraDate';
export * from './dateFunctions';
export { type CompanyDateConventions, DateFormatPatterns } from './patterns';
export * from './timeTexts';
