import { asked } from '../calls/asked.ts';
import type { CompanyQuestion } from '../calls/endpoint.ts';
import type { Company } from '../hospital/companies.ts';
import { dateOf, dayNumber } from '../hospital/days.ts';
import type { Shift } from '../hospital/shifts.ts';
import { Refusal } from '../web/answer.ts';
import { momentsOf, wallTextOf } from './companyClock.ts';
import { type ClockPlace, openPunchOf, punchesOf } from './punchBook.ts';

const MINUTE_MS = 60_000;
const SHIFT_IS_NEAR_MS = 3 * 60 * MINUTE_MS;
const PLACE_REACHES_METRES = 400;
const METRES_PER_DEGREE = 111_320;

export type Spot = { latitude: number; longitude: number };

/** Only the first company keeps it simple: one task, one place, nothing to confirm. */
export const hasClockChoice = ({ abbreviation }: Company) => abbreviation !== 'NGH';

/** Who stands at the time clock, and what they can clock in to. */
export function clockViewer(question: CompanyQuestion) {
  const viewer = asked(question);
  const { rota, ownStaff, today, company } = viewer;
  const book = punchesOf(rota, hasClockChoice(company));
  const now = question.world.clock.now().toISOString();
  const { ianaTimeZone } = company;

  const toMoment = (wallText: string) => momentsOf(wallText, ianaTimeZone)[0];
  /** Of yesterday too, as nights end today. */
  const nearShifts = (): Shift[] =>
    [-1, 0]
      .flatMap((days) => rota.shiftsOn(dateOf(dayNumber(today) + days)))
      .filter(({ staff, task, start, end }) => {
        const from = start && toMoment(start);
        const to = end && toMoment(end);
        if (!ownStaff || staff !== ownStaff || !task.isCredit || !from || !to) return false;
        const time = Date.parse(now);
        return (
          time >= Date.parse(from) - SHIFT_IS_NEAR_MS && time <= Date.parse(to) + SHIFT_IS_NEAR_MS
        );
      });

  return {
    ...viewer,
    book,
    now,
    toMoment,
    toWall: (moment?: string) => moment && wallTextOf(moment, ianaTimeZone),
    nearShifts,
    openPunch: () => openPunchOf(book, ownStaff),
    shiftNamed(key: string | undefined): Shift | undefined {
      const first = dayNumber(today);
      for (let distance = 0; distance < 90; distance++) {
        for (const day of [first - distance, first + distance]) {
          const shift = rota.shiftsOn(dateOf(day)).find(({ shiftKey }) => shiftKey === key);
          if (shift) return shift;
        }
      }
      return undefined;
    },
    /** The nearest first; without a position nobody can tell. */
    placesNear: (spot?: Spot): ClockPlace[] =>
      spot
        ? book.rules.places
            .filter((place) => metresBetween(place, spot) <= PLACE_REACHES_METRES)
            .toSorted((one, other) => metresBetween(one, spot) - metresBetween(other, spot))
        : [],
  };
}

export type ClockViewer = ReturnType<typeof clockViewer>;

const metresBetween = (one: Spot, other: Spot) =>
  METRES_PER_DEGREE *
  Math.hypot(
    one.latitude - other.latitude,
    (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180),
  );

/** Minutes from the one moment to the other. */
export const minutesFrom = (one: string, other: string) =>
  (Date.parse(other) - Date.parse(one)) / MINUTE_MS;

export const refuseSpot = (text: string) =>
  new Refusal(400, { ModelState: { GeoVerification: [text] } });
