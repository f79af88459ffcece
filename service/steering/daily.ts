import {
  addCase,
  caseByKey,
  type DailyCase,
  dailyBookOf,
  hoursOn,
  operatingDay,
  type Role,
} from '../daily/operatingDay.ts';
import { type Finder, found } from './finder.ts';

type NewCase = {
  /** "YYYY-MM-DD" */
  date: string;
  /** "HH:mm". An end before the start is on the next day. */
  start?: string;
  end?: string;
  /** By short name, such as "OR 2"; the first unless given. */
  room?: string;
  /** E-mail addresses. */
  team: Partial<Record<Role, string>>;
  patient?: string;
  isPublished?: boolean;
};

/** What becomes of the operating day while the app runs. */
export function createDailySteering({ rotaOf, staffOf }: Finder) {
  return {
    /** Of somebody, or of all. */
    cases(companyName: string, date: string, email?: string) {
      const staff = email && staffOf(email, companyName);
      return operatingDay(rotaOf(companyName), date)
        .cases.filter(({ team }) => !staff || team.some((member) => member.staff === staff))
        .map(({ encounterKey, dailyCaseKey, room, start, end, patient, procedure }) => ({
          ...{ encounterKey, dailyCaseKey, room: room.abbreviation },
          ...{ start, end, patient, procedure },
        }));
    },
    /** Gives the key of its encounter. */
    addCase(companyName: string, { date, start, end, room, team, ...facts }: NewCase): string {
      const rota = rotaOf(companyName);
      const { isPublished = true, patient } = facts;
      const [place] = dailyBookOf(rota).configurations.flatMap((configuration) =>
        configuration.rooms
          .filter(({ abbreviation }) => !room || abbreviation === room)
          .map((one) => ({ configuration, room: one })),
      );
      return addCase(rota, {
        ...found(place, `room ${room}`),
        ...{ date, ...hoursOn(date, [start, end]), ...(patient && { patient }) },
        team: Object.entries(team).map(([role, email]) => ({
          role: role as Role,
          staff: staffOf(email, companyName),
          isPublished,
        })),
      }).encounterKey;
    },
    changeCase(
      companyName: string,
      key: string,
      changes: Partial<Pick<DailyCase, 'isCancelled' | 'isStruck' | 'patient' | 'start' | 'end'>>,
    ) {
      Object.assign(found(caseByKey(rotaOf(companyName), key), `case ${key}`), changes);
    },
    /** Rooms that people have without a case go as well. */
    removeCases(companyName: string, date: string) {
      Object.assign(operatingDay(rotaOf(companyName), date), { cases: [], roomAssignments: [] });
    },
    /** By name: "OR", "Clinic". */
    setDailyConfigurations(companyName: string, names: string[]) {
      const book = dailyBookOf(rotaOf(companyName));
      book.configurations = book.configurations.filter(({ name }) => names.includes(name));
    },
  };
}
