import type { Company } from '../hospital/companies.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { Account } from '../hospital/people.ts';
import type { Shift } from '../hospital/shifts.ts';
import { hasClockChoice } from '../timeClock/clockViewer.ts';
import {
  addPunch,
  addPunchRequest,
  type ClockRules,
  openPunchOf,
  type PunchFacts,
  placeNamed,
  punchesOf,
  timeTaskNamed,
} from '../timeClock/punchBook.ts';

type Found = {
  account: (email: string) => Account;
  company: (name: string) => Company;
  rotaOf: (companyName: string) => Rota;
  now: () => Date;
};

type NewRules = Partial<Omit<ClockRules, 'timeTasks' | 'places'>> & {
  /** By name: "Regular", "Training", "Called In". */
  timeTasks?: string[];
  /** Likewise: "Main Entrance", "East Wing", "Parking Deck". */
  places?: string[];
};

type NewPunch = Partial<Omit<PunchFacts, 'task' | 'place'>> & {
  /** A moment in UTC. */
  start: string;
  task?: string;
  place?: string;
  /** The assignment, as `addShift` gives its key, and its day. */
  shift?: { key: string; date: string };
  errors?: string[];
};

/** What becomes of the time clock while the app runs. */
export function createTimeClockSteering({ account, company, rotaOf, now }: Found) {
  const bookOf = (name: string) => punchesOf(rotaOf(name), hasClockChoice(company(name)));
  const staffOf = (email: string, companyName: string) => {
    const { userKey } = account(email);
    const member = rotaOf(companyName).staff.find((one) => one.userKey === userKey);
    if (!member) throw new Error(`${email} isn't in ${companyName}`);
    return member;
  };
  const factsOf = (companyName: string, { task = 'Regular', place, shift, ...rest }: NewPunch) => {
    const found: Shift | undefined =
      shift &&
      rotaOf(companyName)
        .shiftsOn(shift.date)
        .find(({ shiftKey }) => shiftKey === shift.key);
    if (shift && !found) throw new Error(`There is no shift ${shift.key} on ${shift.date}`);
    return {
      isStruck: false,
      ...rest,
      task: timeTaskNamed(task),
      place: place ? placeNamed(place) : undefined,
      shift: found,
      created: now().toISOString(),
    };
  };

  return {
    changeTimeClock(companyName: string, { timeTasks, places, ...rules }: NewRules) {
      Object.assign(
        bookOf(companyName).rules,
        rules,
        timeTasks && { timeTasks: timeTasks.map(timeTaskNamed) },
        places && { places: places.map(placeNamed) },
      );
    },
    /** As clocked at a terminal, say. Gives its key. */
    addPunch(email: string, companyName: string, punch: NewPunch): number {
      const staff = staffOf(email, companyName);
      const facts = factsOf(companyName, punch);
      const { start: clockedStart, end: clockedEnd } = facts;
      return addPunch(bookOf(companyName), { clockedStart, clockedEnd, ...facts, staff }).punchKey;
    },
    /** Somebody wants a punch put right, or one added. Gives the request's key. */
    addPunchRequest(
      email: string,
      companyName: string,
      punch: NewPunch & { punchKey?: number },
    ): number {
      const staff = staffOf(email, companyName);
      const request = { ...factsOf(companyName, punch), staff };
      return addPunchRequest(bookOf(companyName), request).requestKey;
    },
    /** Ends the open punch at a terminal. */
    endPunch(email: string, companyName: string) {
      const punch = openPunchOf(bookOf(companyName), staffOf(email, companyName));
      if (punch) punch.end = now().toISOString();
    },
    /** What the company's clock has recorded of somebody, oldest first. */
    punches: (email: string, companyName: string) =>
      bookOf(companyName)
        .punches.filter(({ staff }) => staff === staffOf(email, companyName))
        .map(({ staff: _staff, shift, task, place, ...punch }) => ({
          ...punch,
          task: task?.name,
          place: place?.locationName,
          shiftKey: shift?.shiftKey,
        })),
  };
}
