import { DateFormatType, TimeDisplayFormatType } from 'app/foundation/sharedTypes';

/** What a company record says about the way its people write dates and times. */
export interface CompanyDateConventions {
  DateFormat?: string | null;
  DateFormatType?: DateFormatType | null;
  TimeFormat?: string | null;
  TimeFormatType?: TimeDisplayFormatType | null;
}

function byConvention(unitedStates: string, international: string) {
  return (company: CompanyDateConventions) =>
    company.DateFormatType === DateFormatType.International ? international : unitedStates;
}

export const DateFormatPatterns = {
  yearMonthDay: 'YYYY-MM-DD',
  longDate: 'EEEE, MMMM D, YYYY',
  shortDayOfWeek: 'EEE',
  shortDayAndShortDate: 'EEE, MMM D, YYYY',
  shortMonthAndDate: 'MMM D',
  shortMonthAndDateInternational: 'D MMM',
  shortDateInternational: 'D MMM YYYY',
  numericMonthAndDate: 'M/D',
  numericMonthAndDateInternational: 'D/M',
  monthAbbrevApostropheYear: "MMM ''YY",
  timeWithSingleLowerCase: 'h:mmaaaaa',
  time24hrWithSingleLowerCase: 'H:mm',
  hourMinute12Hour: 'h:mm A',
  hourMinute12HourLower: 'h:mm a',
  shortDateYearForCompany: byConvention('M/D/YYYY', 'D/M/YYYY'),
  longMonthDayAndYearForCompany: byConvention('MMMM D, YYYY', 'D MMMM YYYY'),
} as const;

/** Shown to people, and sent as a query date: any date reader takes it. */
export const SHORT_DATE = 'MMM D, YYYY';

/** The form of the service's local date-times. */
export const SERVICE_LOCAL = 'YYYY-MM-DDTHH:mm:ss';

export const companyPatterns = {
  date: (company: CompanyDateConventions) =>
    company.DateFormat || DateFormatPatterns.shortDateYearForCompany(company),
  time: (company: CompanyDateConventions) =>
    company.TimeFormat ||
    (company.TimeFormatType === TimeDisplayFormatType.Hour24
      ? 'H:mm'
      : DateFormatPatterns.hourMinute12Hour),
  shortDate: byConvention(SHORT_DATE, DateFormatPatterns.shortDateInternational),
  shortMonthAndDay: byConvention(
    DateFormatPatterns.shortMonthAndDate,
    DateFormatPatterns.shortMonthAndDateInternational,
  ),
  longMonthAndDay: byConvention('MMMM D', 'D MMMM'),
  longDayShortMonthDateYear: byConvention('EEEE, MMM D, YYYY', 'EEEE, D MMM YYYY'),
};

export function is24HourCompany(company: CompanyDateConventions): boolean {
  return companyPatterns.time(company).includes('H');
}
