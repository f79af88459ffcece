export const AppConstants = {
  EmptyGuid: '00000000-0000-0000-0000-000000000000',
  DateKeyFormat: 'YYYY-MM-DD',
  DaysToShow: 7,
  DayKeyFormat: 'MMDD',
} as const;
