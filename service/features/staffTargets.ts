import { dateOf, dayNumber, mondayOf } from '../hospital/days.ts';
import { type Endpoints, inCompany } from './feature.ts';
import { askedFor } from './schedule.ts';

const TARGET_KEY = 1;
const DAYS_PER_PERIOD = 14;
const SHIFTS_PER_PERIOD = 8;

/** How many shifts a person is to work in a fortnight, and how many they have. */
export const staffTargets: Endpoints = {
  'GET schedule/staffTargets': inCompany(() => [
    {
      ScheduleStaffTargetKey: TARGET_KEY,
      Name: 'Shifts',
      StartDate: '2020-01-06T00:00:00',
      EndDate: null,
      OccurrenceRangeType: 0,
      OccurrenceRangeValue: 2,
    },
  ]),
  'GET schedule/staffTargetPeriod': inCompany((question) => {
    const { rota } = askedFor(question);
    const firstPeriod = periodOf(question.query('StartDate'));
    const count = periodOf(question.query('EndDate')) - firstPeriod + 1;

    return Array.from({ length: Math.max(0, count) }, (_, index) => {
      const first = (firstPeriod + index) * DAYS_PER_PERIOD + MONDAY;
      const days = Array.from({ length: DAYS_PER_PERIOD }, (_, day) => dateOf(first + day));
      const own = days
        .flatMap(rota.shiftsOn)
        .filter(({ staff, task }) => staff.userKey === question.account.userKey && task.isCredit);
      return {
        StartDate: `${days[0]}T00:00:00`,
        EndDate: `${days.at(-1)}T00:00:00`,
        Interval: `${days[0]} - ${days.at(-1)}`,
        TypeDescription: 'Shifts',
        StaffTarget: { ActualValue: own.length, MobileTarget: SHIFTS_PER_PERIOD },
      };
    });
  }),
};

/** Days are counted from a Thursday. */
const MONDAY = 4;

const periodOf = (date: string) =>
  Math.floor((mondayOf(dayNumber(date.slice(0, 10))) - MONDAY) / DAYS_PER_PERIOD);
