import { WeekDisplayType } from '../sharedTypes';
import { DateTexts } from './DateTexts';
import { findInstant, fromInstant, instantOf, offsetAt } from './instants';
import { readDateText } from './readDateText';
import { DAY_MS, HOUR_MS, MINUTE_MS, startOfDay, type WallClock, wallTimeOf } from './wallClock';

/** A pressed day of the month calendars; months count from 1. */
interface CalendarDay {
  year: number;
  month: number;
  day: number;
}

type GivenDate = string | Date | CalendarDay | WallClock;
export type DateInput = GivenDate | null | undefined;

type Count = number | string;

/** The app's date-time: what a clock on the wall shows. No operation changes it. */
export class DozaraDate extends DateTexts implements WallClock {
  readonly wallTime: number;
  readonly offset?: number;
  readonly zone?: string;

  /**
   * What can't be read throws, and so does a date that a record lacks: it would look like today. Without any value it is
   * now on the phone's clock, which types refuse: ask `getNow` or `getToday`, for those of the company may show another
   * day.
   */
  constructor(value: GivenDate);
  constructor(...given: [] | [value: GivenDate]) {
    super();
    const clock = given.length === 0 ? fromInstant(Date.now()) : toWallClock(given[0]);
    if (Number.isNaN(clock.wallTime)) throw new RangeError('Not a date');
    this.wallTime = clock.wallTime;
    if (clock.offset !== undefined) this.offset = clock.offset;
    if (clock.zone !== undefined) this.zone = clock.zone;
  }

  static min(dates: readonly string[]): DozaraDate {
    return dates.map(toDozaraDate).reduce((a, b) => (b.isBefore(a) ? b : a));
  }

  static max(dates: readonly string[]): DozaraDate {
    return dates.map(toDozaraDate).reduce((a, b) => (b.isAfter(a) ? b : a));
  }

  isBefore(other: DozaraDate): boolean {
    return compareInstants(this, other) < 0;
  }

  isAfter(other: DozaraDate): boolean {
    return compareInstants(this, other) > 0;
  }

  isSameDayAndTimeOrBefore(other: DozaraDate): boolean {
    return compareInstants(this, other) <= 0;
  }

  isSameDayAndTimeOrAfter(other: DozaraDate): boolean {
    return compareInstants(this, other) >= 0;
  }

  isSameDayAs(other: DozaraDate): boolean {
    return compareDays(this, other) === 0;
  }

  isAfterDay(other: DozaraDate): boolean {
    return compareDays(this, other) > 0;
  }

  isSameDayOrBefore(other: DozaraDate): boolean {
    return compareDays(this, other) <= 0;
  }

  isSameDayOrAfter(other: DozaraDate): boolean {
    return compareDays(this, other) >= 0;
  }

  isBetweenOrSameDayAs(start: DozaraDate, end: DozaraDate): boolean {
    return this.isSameDayOrAfter(start) && this.isSameDayOrBefore(end);
  }

  /** Counts may be the digits of a text, and negative to go back. */
  addDays(count: Count): DozaraDate {
    return movedOnWall(dayBase(this), Number(count) * DAY_MS);
  }

  addWeeks(count: Count): DozaraDate {
    return this.addDays(Number(count) * 7);
  }

  /** The 31st of a month becomes the last day of a shorter one. */
  addMonths(count: Count): DozaraDate {
    const base = dayBase(this);
    const date = new Date(base.wallTime);
    const day = date.getUTCDate();
    date.setUTCMonth(date.getUTCMonth() + Number(count));
    if (date.getUTCDate() !== day) date.setUTCDate(0);
    return movedOnWall(base, date.getTime() - base.wallTime);
  }

  addYears(count: Count): DozaraDate {
    return this.addMonths(Number(count) * 12);
  }

  /**
   * What began as a moment, such as now, moves by time that truly passes. A day or a text without zone
   * moves on the wall: midnight and 7 hours is 7:00 on the day of a clock change too.
   */
  addHours(count: Count): DozaraDate {
    return this.addMinutes(Number(count) * 60);
  }

  addMinutes(count: Count): DozaraDate {
    const distance = Number(count) * MINUTE_MS;
    return this.offset === undefined
      ? movedOnWall(this, distance)
      : new DozaraDate(fromInstant(instantOf(this) + distance, this.zone));
  }

  subDays(count: Count): DozaraDate {
    return this.addDays(-Number(count));
  }

  subWeeks(count: Count): DozaraDate {
    return this.addWeeks(-Number(count));
  }

  subMonths(count: Count): DozaraDate {
    return this.addMonths(-Number(count));
  }

  startOf(unit: 'day' | 'month'): DozaraDate {
    const wallTime = startOfDay(this.wallTime);
    const isMonth = unit === 'month';
    return new DozaraDate({
      wallTime: isMonth ? wallTime - (this.getDay() - 1) * DAY_MS : wallTime,
      zone: this.zone,
    });
  }

  endOf(unit: 'day' | 'month'): DozaraDate {
    const start = this.startOf(unit);
    return lastMomentBefore(unit === 'month' ? start.addMonths(1) : start.addDays(1));
  }

  startOfWeek(weekDisplayType: WeekDisplayType): DozaraDate {
    const weekday = new Date(this.wallTime).getUTCDay();
    const daysIntoWeek = (weekday - getStartDayOfWeekIndex(weekDisplayType) + 7) % 7;
    return this.startOf('day').subDays(daysIntoWeek);
  }

  endOfWeek(weekDisplayType: WeekDisplayType): DozaraDate {
    return lastMomentBefore(this.startOfWeek(weekDisplayType).addDays(7));
  }

  clone(): DozaraDate {
    return new DozaraDate(this);
  }

  makeCopyWith({ hrs = this.getHours(), min = this.getMinutes() }: { hrs?: number; min?: number }) {
    const distance = (hrs - this.getHours()) * HOUR_MS + (min - this.getMinutes()) * MINUTE_MS;
    return movedOnWall(this, distance);
  }

  /** This and the following count whole units from `other` to this date, negative when it is earlier. */
  minutesSince(other: DozaraDate): number {
    return wholeUnits(timeBetween(other, this), MINUTE_MS);
  }

  daysSince(other: DozaraDate): number {
    return wholeUnits(this.wallTime - other.wallTime, DAY_MS);
  }

  weeksSince(other: DozaraDate): number {
    return wholeUnits(this.wallTime - other.wallTime, 7 * DAY_MS);
  }

  monthsSince(other: DozaraDate): number {
    const months = (this.getYear() - other.getYear()) * 12 + (this.getMonth() - other.getMonth());
    const distance = this.wallTime - other.addMonths(months).wallTime;
    if (months > 0 && distance < 0) return months - 1;
    return months < 0 && distance > 0 ? months + 1 : months;
  }

  getYear(): number {
    return new Date(this.wallTime).getUTCFullYear();
  }

  /** 1 to 12. */
  getMonth(): number {
    return new Date(this.wallTime).getUTCMonth() + 1;
  }

  /** Day of the month. */
  getDay(): number {
    return new Date(this.wallTime).getUTCDate();
  }

  getHours(): number {
    return new Date(this.wallTime).getUTCHours();
  }

  getMinutes(): number {
    return new Date(this.wallTime).getUTCMinutes();
  }

  toDate(): Date {
    return new Date(instantOf(this));
  }

  toISOString(): string {
    return this.toDate().toISOString();
  }

  toUTCString(): string {
    return this.toISOString();
  }
}

function toDozaraDate(text: string): DozaraDate {
  return new DozaraDate(text);
}

function toWallClock(value: GivenDate): WallClock {
  // A record may lack what its type promises.
  if (value === null || value === undefined) return { wallTime: Number.NaN };
  if (typeof value === 'string') return readDateText(value);
  if ('wallTime' in value) return value;
  if ('getTime' in value) return fromInstant(value.getTime());
  return { wallTime: wallTimeOf(value.year, value.month, value.day) };
}

function compareInstants(a: WallClock, b: WallClock): number {
  // Clocks that run alike need no look into the time-zone table.
  return a.offset === b.offset && a.zone === b.zone ? a.wallTime - b.wallTime : timeBetween(b, a);
}

function timeBetween(from: WallClock, to: WallClock): number {
  return instantOf(onClockOf(from, to)) - instantOf(onClockOf(to, from));
}

/** A text without zone means the clock that it is compared with, such as the company's. */
function onClockOf({ zone }: WallClock, time: WallClock): WallClock {
  return time.offset === undefined && time.zone === undefined ? { ...time, zone } : time;
}

function compareDays(a: WallClock, b: WallClock): number {
  return startOfDay(a.wallTime) - startOfDay(b.wallTime);
}

function wholeUnits(distance: number, unit: number): number {
  // Adding 0 turns -0 into 0.
  return Math.trunc(distance / unit) + 0;
}

/**
 * The offset stays while it holds: without it a time in the hour that a clock change repeats would
 * fall back to the first of the two.
 */
function movedOnWall({ wallTime, offset, zone }: WallClock, distance: number): DozaraDate {
  const target = wallTime + distance;
  if (offset === undefined) return new DozaraDate({ wallTime: target, zone });
  const isOffsetKept = offsetAt(target - offset, zone) === offset;
  return new DozaraDate({
    wallTime: target,
    offset: isOffsetKept ? offset : target - findInstant(target, zone),
    zone,
  });
}

/**
 * Where a clock change skips midnight, the platform date of that day begins at 1:00. The days counted
 * from it still begin at 0:00.
 */
function dayBase(date: DozaraDate): WallClock {
  const timeOfDay = date.wallTime - startOfDay(date.wallTime);
  if (date.offset === undefined || timeOfDay === 0 || timeOfDay > HOUR_MS) return date;
  const start = date.startOf('day');
  return instantOf(start) === instantOf(date) ? start : date;
}

/** The hour before midnight may be one that a clock change repeats: then the offset tells which. */
function lastMomentBefore(start: DozaraDate): DozaraDate {
  const last = new DozaraDate({ wallTime: start.wallTime - 1, zone: start.zone });
  const time = instantOf(start) - 1;
  if (instantOf(last) === time) return last;
  return new DozaraDate({ ...last, offset: last.wallTime - time });
}

/** 0 is Sunday. */
export function getStartDayOfWeekIndex(weekDisplayType: WeekDisplayType): number {
  return weekDisplayType === WeekDisplayType.SunSat ? 0 : 1;
}
