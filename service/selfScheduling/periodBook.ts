import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import { viewsOf } from '../schedule/views.ts';

/** Days of one ward that its staff fill themselves. Times are texts of the company's wall clock. */
export type Period = {
  periodKey: string;
  scheduleViewKey: string;
  /** Short name of the ward. */
  unit: string;
  /** "YYYY-MM-DD"; both days count. */
  start: string;
  end: string;
  opens: string;
  closes: string;
  /** How it was at the start: nobody is told of that. */
  firstStage?: Stage;
};

type Stage = 'upcoming' | 'open' | 'closed';

type Rules = {
  /** How many shifts of a period one person may hold. */
  mostPerPerson?: number;
  isHideStaffCount: boolean;
};

/** How many a ward needs for a task on one day, and how many come who aren't on this company's rota. */
export type Place = { needed: number; agencyStaff: number };

type PeriodBook = {
  periods: Period[];
  /** By day and task: `placeName`. */
  places: Map<string, Place>;
  /** Keys of shifts that somebody has yet to agree to. */
  pending: Set<string>;
  claims: number;
  rules: Rules;
};

const books = new WeakMap<Rota, PeriodBook>();

/** All that one company knows of its self-scheduling; `today` counts when it's first asked for. */
export function periodBookOf(rota: Rota, today: string): PeriodBook {
  const known = books.get(rota);
  if (known) return known;
  const book: PeriodBook = {
    periods: firstPeriods(rota, today),
    places: new Map(),
    pending: new Set(),
    claims: 0,
    rules: { isHideStaffCount: false },
  };
  books.set(rota, book);
  return book;
}

export const placeName = (date: string, taskKey: string) => `${date} ${taskKey}`;

export function stageAt({ opens, closes }: Period, now: string): Stage {
  if (now < opens) return 'upcoming';
  return now < closes ? 'open' : 'closed';
}

export const isOpenAt = (period: Period, now: string) => stageAt(period, now) === 'open';

const DAYS_OPEN = 14;

/**
 * Of the next month, the first ward's period is open, the second's opens in some days and the third's has
 * closed, and so on. All wards have one of the month after that, which opens later.
 */
function firstPeriods(rota: Rota, today: string): Period[] {
  const day = dayNumber(today);
  const openings = [-7, 5, -21];
  return viewsOf(rota).flatMap((view, index) => {
    const opening = day + (openings[index % openings.length] ?? 0);
    return [1, 2].map((months) =>
      createPeriod(view, {
        number: index * 2 + months,
        ...monthAfter(today, months),
        opens: `${dateOf(months === 1 ? opening : day + 20 + index)}T08:00:00`,
        closes: `${dateOf((months === 1 ? opening : day + 20 + index) + DAYS_OPEN)}T17:00:00`,
        now: `${today}T12:00:00`,
      }),
    );
  });
}

type NewPeriod = Pick<Period, 'start' | 'end' | 'opens' | 'closes'> & {
  number: number;
  /** Given, what it is by then is no news. */
  now?: string;
};

export function createPeriod(
  { scheduleViewKey, abbreviation }: ReturnType<typeof viewsOf>[number],
  { number, now, ...days }: NewPeriod,
): Period {
  const periodKey = keyOf('selfSchedulingPeriod', number);
  const period: Period = { periodKey, scheduleViewKey, unit: abbreviation, ...days };
  return { ...period, firstStage: now ? stageAt(period, now) : undefined };
}

function monthAfter(today: string, months: number) {
  const [year = 0, month = 0] = today.split('-').map(Number);
  const firstOf = (count: number) =>
    new Date(Date.UTC(year, month - 1 + count)).toISOString().slice(0, 10);
  return { start: firstOf(months), end: dateOf(dayNumber(firstOf(months + 1)) - 1) };
}
