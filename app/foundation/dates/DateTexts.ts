import { formatWallTime } from './formatWallTime';
import {
  type CompanyDateConventions,
  companyPatterns,
  DateFormatPatterns,
  is24HourCompany,
  SERVICE_LOCAL,
  SHORT_DATE,
} from './patterns';

type Company = CompanyDateConventions;

/** The ways in which a `DozaraDate` is written. */
export abstract class DateTexts {
  abstract readonly wallTime: number;

  format(pattern: string): string {
    return formatWallTime(this.wallTime, pattern);
  }

  /** Sorts as text and reads back. */
  toNonZonedString(): string {
    return this.format(SERVICE_LOCAL);
  }

  formatAsYearMonthDay(): string {
    return this.format(DateFormatPatterns.yearMonthDay);
  }

  formatAsYearMonthDay24hTime(): string {
    return this.format(SERVICE_LOCAL);
  }

  formatAsYearMonth(): string {
    return this.format('YYYY-MM');
  }

  formatAs24hTime(): string {
    return this.format('H:mm');
  }

  formatAs12hTime(): string {
    return this.format(DateFormatPatterns.hourMinute12Hour);
  }

  formatAsShortDate(): string {
    return this.format(SHORT_DATE);
  }

  formatAsMonthDayYear(): string {
    return this.format('MMMM D, YYYY');
  }

  formatAsLongDate(): string {
    return this.format(DateFormatPatterns.longDate);
  }

  formatAsShortDayOfWeek(): string {
    return this.format(DateFormatPatterns.shortDayOfWeek);
  }

  formatAsFullMonth(): string {
    return this.format('MMMM');
  }

  formatAsFullMonthAndYear(): string {
    return this.format('MMMM YYYY');
  }

  formatAsLongMonthAndShortYear(): string {
    return this.format("MMMM ''YY");
  }

  formatAsLongDayAndShortDate(): string {
    return this.format(`EEEE, ${SHORT_DATE}`);
  }

  formatDateOnlyForTestId(): string {
    return this.format(DateFormatPatterns.yearMonthDay);
  }

  formatAsDateForCompany(company: Company): string {
    return this.format(companyPatterns.date(company));
  }

  formatAsTimeForCompany(company: Company): string {
    return this.format(companyPatterns.time(company));
  }

  formatAsShortDateForCompany(company: Company): string {
    return this.format(companyPatterns.shortDate(company));
  }

  formatAsShortDateYearForCompany(company: Company): string {
    return this.format(DateFormatPatterns.shortDateYearForCompany(company));
  }

  formatAsMonthDateYearForCompany(company: Company): string {
    return this.format(companyPatterns.shortDate(company));
  }

  formatAsShortMonthAndDayForCompany(company: Company): string {
    return this.format(companyPatterns.shortMonthAndDay(company));
  }

  formatAsLongMonthAndDayForCompany(company: Company): string {
    return this.format(companyPatterns.longMonthAndDay(company));
  }

  formatAsLongMonthDayAndYearForCompany(company: Company): string {
    return this.format(DateFormatPatterns.longMonthDayAndYearForCompany(company));
  }

  formatAsLongDayAndDateForCompany(company: Company): string {
    return this.format(`EEEE, ${companyPatterns.date(company)}`);
  }

  formatAsLongDayMonthAbbrevDayNumberYear(company: Company): string {
    return this.format(companyPatterns.longDayShortMonthDateYear(company));
  }

  formatAsShortMonthDateYearTimeForCompany(company: Company): string {
    return `${this.formatAsShortDateForCompany(company)} ${this.formatAsTimeForCompany(company)}`;
  }

  formatAsShortMonthDateYearShortTimeForCompany(company: Company): string {
    const time = this.formatAsLowerAbbreviatedMeridiemForCompany(company);
    return `${this.formatAsShortDateForCompany(company)} ${time}`;
  }

  /** "7a" and "7:30p", or "7:00a" when full hours show their minutes too; 24-hour companies see "19:30". */
  formatAsLowerAbbreviatedMeridiemForCompany(
    company: Company,
    isAlwaysShowingMinutes = false,
  ): string {
    if (is24HourCompany(company)) return this.formatAs24hTime();
    const isFullHour = this.format('mm') === '00';
    return this.format(
      isFullHour && !isAlwaysShowingMinutes ? 'haaaaa' : DateFormatPatterns.timeWithSingleLowerCase,
    );
  }
}
