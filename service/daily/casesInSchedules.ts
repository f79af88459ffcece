import type { Rota } from '../hospital/hospital.ts';
import type { Shift } from '../hospital/shifts.ts';
import { surgeonOf } from './dailyRecords.ts';
import { operatingDay } from './operatingDay.ts';

const [DAILY_CASE, ENCOUNTER, ROOM_ASSIGNMENT] = [1, 2, 3];

/**
 * What schedules list beside the shifts of surgeons who can sign in. Visits to the clinic come as daily cases,
 * operations as encounters.
 */
export function casesInSchedules(rota: Rota, date: string, withRooms: boolean): Shift[] {
  const { cases, roomAssignments } = operatingDay(rota, date);
  const operations = cases.flatMap((one): Shift[] => {
    const staff = surgeonOf(one);
    if (!staff?.userKey || one.isCancelled) return [];
    const { configurationKey, name } = one.configuration;
    const isVisit = name === 'Clinic';
    return [
      {
        shiftKey: isVisit ? one.dailyCaseKey : one.encounterKey,
        ...{ date, staff, start: one.start, end: one.end, task: one.room },
        item: {
          itemType: isVisit ? DAILY_CASE : ENCOUNTER,
          roleAssignmentLabel: staff.lastName,
          dailyConfigurationKey: isVisit ? undefined : configurationKey,
        },
      },
    ];
  });
  const rooms = withRooms ? roomAssignments.filter(({ staff }) => staff.userKey) : [];
  return [
    ...operations,
    ...rooms
      .filter(({ staff }) => operations.some((one) => one.staff === staff))
      .map(({ roomAssignmentKey, staff, room, configuration, isPublished }) => ({
        shiftKey: roomAssignmentKey,
        ...{ date, staff, task: room },
        item: {
          itemType: ROOM_ASSIGNMENT,
          dailyConfigurationKey: configuration.configurationKey,
          pluralTerm: configuration.pluralTerm,
          isPublished,
        },
      })),
  ];
}
