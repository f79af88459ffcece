import { hasClockChoice } from '../timeClock/clockViewer.ts';
import {
  addPunch,
  addPunchRequest,
  type ClockRules,
  openPunchOf,
  type Punch,
  type PunchFacts,
  placeNamed,
  punchesOf,
  timeTaskNamed,
} from '../timeClock/punchBook.ts';
import type { Finder, ShiftName } from './finder.ts';

type NewRules = Partial<Omit<ClockRules, 'timeTasks' | 'places'>> & {
  /** By name: "Regular", "Training", "Called In". */
  timeTasks?: string[];
  /** Likewise: "Main Entrance", "East Wing", "Parking Deck". */
  places?: string[];
};

type NewPunch = Partial<
  Omit<PunchFacts, 'task' | 'place'> & Pick<Punch, 'clockedStart' | 'clockedEnd'>
> & {
  /** A moment in UTC. */
  start: string;
  task?: string;
  place?: string;
  /** The assignment. */
  shift?: ShiftName;
  errors?: string[];
};

/** What becomes of the time clock while the app runs. */
export function createTimeClockSteering({ company, rotaOf, staffOf, shiftNamed, now }: Finder) {
  const bookOf = (name: string) => punchesOf(rotaOf(name), hasClockChoice(company(name)));
  const factsOf = (companyName: string, { task = 'Regular', place, shift, ...rest }: NewPunch) => ({
    isStruck: false,
    ...rest,
    task: timeTaskNamed(task),
    place: place ? placeNamed(place) : undefined,
    shift: shift && shiftNamed(companyName, shift),
    created: now().toISOString(),
  });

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
