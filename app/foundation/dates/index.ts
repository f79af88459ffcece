export * from './DozaraDate';
export * from './dateFunctions';
export * from './describeLastDay';
export {
  type CompanyDateConventions,
  DateFormatPatterns,
  numericMonthAndDayForCompany,
} from './patterns';
export * from './shownDates';
export * from './timeTexts';
export * from './today';
export * from './useDayOnShow';
export * from './useTodayToLoad';
