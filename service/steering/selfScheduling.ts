import { clockIn } from '../calls/asked.ts';
import { viewsOf } from '../schedule/views.ts';
import {
  createPeriod,
  isOpenAt,
  type Period,
  type Place,
  periodBookOf,
} from '../selfScheduling/periodBook.ts';
import { placeOf } from '../selfScheduling/places.ts';
import type { World } from '../world/world.ts';
import { type Finder, found } from './finder.ts';

type NewPeriod = Pick<Period, 'start' | 'end'> & {
  /** Short name of the ward; the first one unless given. */
  unit?: string;
  /** On the company's clock; open from now on for two weeks unless given. */
  opens?: string;
  closes?: string;
};

const ALWAYS = '2020-01-01T00:00:00';
const NEVER = '2099-01-01T00:00:00';

type PlaceName = {
  /** "YYYY-MM-DD" */
  date: string;
  /** Name or short name. */
  task: string;
};

/** What becomes of self-scheduling while the app runs. */
export function createSelfSchedulingSteering({ company, rotaOf }: Finder, world: World) {
  const nowIn = (name: string) => clockIn(company(name), world);
  const bookOf = (name: string) => periodBookOf(rotaOf(name), nowIn(name).slice(0, 10));
  const periodNamed = (name: string, key: string) =>
    found(
      bookOf(name).periods.find(({ periodKey }) => periodKey === key),
      `period ${key}`,
    );
  function placeNamed(companyName: string, { date, task }: PlaceName) {
    const rota = rotaOf(companyName);
    const isMeant = rota.tasks.find((one) => [one.name, one.abbreviation].includes(task));
    return placeOf(rota, nowIn(companyName).slice(0, 10), found(isMeant, task), date);
  }

  return {
    /** Gives its key. */
    addPeriod(companyName: string, { unit, start, end, ...times }: NewPeriod): string {
      const { periods } = bookOf(companyName);
      const view = viewsOf(rotaOf(companyName)).find(
        ({ abbreviation }) => !unit || abbreviation === unit,
      );
      const { opens = nowIn(companyName), closes = NEVER } = times;
      const period = createPeriod(found(view, `ward ${unit}`), {
        ...{ number: 1000 + periods.length, start, end, opens, closes },
      });
      periods.push(period);
      return period.periodKey;
    },
    /** Everybody is told. */
    openPeriod(companyName: string, key: string) {
      const period = periodNamed(companyName, key);
      period.opens = nowIn(companyName);
      if (!isOpenAt(period, period.opens)) period.closes = NEVER;
    },
    /** Likewise. */
    closePeriod(companyName: string, key: string) {
      const period = periodNamed(companyName, key);
      period.closes = nowIn(companyName);
      if (period.opens > period.closes) period.opens = ALWAYS;
    },
    /** Without any, for a company that hasn't opened self-scheduling. */
    removePeriods(companyName: string) {
      bookOf(companyName).periods = [];
    },
    periods: (companyName: string) =>
      bookOf(companyName).periods.map((period) => ({
        ...period,
        isOpen: isOpenAt(period, nowIn(companyName)),
      })),
    changeSelfScheduling(
      companyName: string,
      rules: { mostPerPerson?: number; isHideStaffCount?: boolean },
    ) {
      Object.assign(bookOf(companyName).rules, rules);
    },
    /** How many are needed, and how many of them are there already: `{ free: 3 }` leaves three places. */
    setPlaces(companyName: string, name: PlaceName, { free }: { free: number }) {
      const { place, taken } = placeNamed(companyName, name);
      place.needed = taken + free;
    },
    /** Others take so many of the places before whoever uses the app. */
    takePlaces(companyName: string, name: PlaceName, count = 1): Place {
      const { place } = placeNamed(companyName, name);
      place.agencyStaff += count;
      return place;
    },
  };
}
