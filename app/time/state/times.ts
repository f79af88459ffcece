import {
  type CompanyDateConventions,
  DozaraDate,
  getNow,
  getToday,
  makeDateWithUTCString,
} from 'app/foundation/dates';

declare const kind: unique symbol;

/**
 * A moment as the service's own clock told it, in UTC. It goes back to the service exactly as it came:
 * the phone's clock never dates a punch.
 */
export type ServiceMoment = string & { readonly [kind]: 'moment' };

/**
 * What the clock on the company's wall shows, such as "2027-03-14T02:30:00". It has no zone and must
 * never pass through the phone's: there that time may not exist.
 */
export type WallText = string & { readonly [kind]: 'wall' };

type ClockOfCompany = { IanaTimeZone: string };

/** What the company's clocks showed when a punch began. Without a zone the text says so itself. */
export function readPunchTime(text: string, { IanaTimeZone }: ClockOfCompany): DozaraDate {
  return HAS_ZONE.test(text) ? makeDateWithUTCString(text, IanaTimeZone) : new DozaraDate(text);
}

const HAS_ZONE = /(Z|[+-]\d\d:?\d\d)$/;

/** As the company writes it, such as "7:05 am", with its day where that isn't today. */
export function formatPunchTime(
  text: string,
  company: ClockOfCompany & CompanyDateConventions,
): string {
  const start = readPunchTime(text, company);
  const time = start.formatAsTimeForCompany(company);
  return start.isSameDayAs(getToday(company.IanaTimeZone))
    ? time
    : `${time} on ${start.formatAsShortMonthAndDayForCompany(company)}`;
}

/**
 * The one thing that the phone's clock decides: whether the company's clocks are still to show it. Of an
 * hour that comes twice, what they have shown once is past.
 */
export function isInFuture(time: WallText, { IanaTimeZone: zone }: ClockOfCompany): boolean {
  return new DozaraDate(time).isAfter(getNow(zone));
}
