import { DateFormatType, TimeDisplayFormatType } from '../sharedTypes';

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

/** Such as "DMY". */
const orderOf = (pattern: string) =>
  pattern
    .toUpperCase()
    .replace(/[^DMY]/g, '')
    .replace(/(.)\1+/g, '$1');

const numericDate = byConvention('M/D/YYYY', 'D/M/YYYY');

/** A company's own order wins: where one page says "2027-01-07", "7/1/2027" on the next would be July. */
function shortDateYearForCompany(company: CompanyDateConventions): string {
  const usual = numericDate(company);
  const own = company.DateFormat ?? '';
  return orderOf(own).length === 3 && orderOf(own) !== orderOf(usual) ? own : usual;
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
  shortDateYearForCompany,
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

/** "2/20" or "20/2", and "20 Feb" for those who write the year first: which number is the month wouldn't be clear. */
export function numericMonthAndDayForCompany(company: CompanyDateConventions): string {
  switch (orderOf(shortDateYearForCompany(company))) {
    case 'MDY':
      return DateFormatPatterns.numericMonthAndDate;
    case 'DMY':
      return DateFormatPatterns.numericMonthAndDateInternational;
    default:
      return companyPatterns.shortMonthAndDay(company);
  }
}

export function is24HourCompany(company: CompanyDateConventions): boolean {
  return companyPatterns.time(company).includes('H');
}
