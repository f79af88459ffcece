import { type Endpoints, inCompany } from '../calls/endpoint.ts';
import { type Company, shortDate } from '../hospital/companies.ts';
import { dateOf, dayNumber } from '../hospital/days.ts';
import { hoursOf } from '../hospital/shifts.ts';
import { Refusal } from '../web/answer.ts';
import { askedFor } from './schedule/schedule.ts';

const WEEKS = 0;
const MONTHS = 1;

type Target = {
  name: string;
  /** A period is this many weeks or months long. */
  range: { type: typeof WEEKS | typeof MONTHS; value: number };
  unit: 'Shifts' | 'Hours';
  /** Without one, only what there is counts. */
  goal?: number;
  startDate: string;
  endDate?: string;
};

const ALWAYS = '2020-01-06';

const TARGETS: Target[] = [
  { name: 'Shifts', range: { type: WEEKS, value: 2 }, unit: 'Shifts', goal: 8, startDate: ALWAYS },
  { name: 'Monthly Hours', range: { type: MONTHS, value: 1 }, unit: 'Hours', startDate: ALWAYS },
  {
    name: 'Summer Hours',
    range: { type: WEEKS, value: 1 },
    unit: 'Hours',
    goal: 36,
    startDate: '2026-06-01',
    endDate: '2026-08-30',
  },
];

/** Where weeks begin on Monday, hours are counted over four of them. */
const INTERNATIONAL_TARGETS: Target[] = [
  {
    name: 'Contract Hours',
    range: { type: WEEKS, value: 4 },
    unit: 'Hours',
    goal: 150,
    startDate: ALWAYS,
  },
];

const targetsOf = ({ dateFormatType }: Company) =>
  dateFormatType === 1 ? INTERNATIONAL_TARGETS : TARGETS;

/** How much a person is to work in each period, and how much they do. */
export const staffTargets: Endpoints = {
  'GET schedule/staffTargets': inCompany((question) =>
    targetsOf(askedFor(question).company).map(({ name, range, startDate, endDate }, index) => ({
      ScheduleStaffTargetKey: index + 1,
      Name: name,
      StartDate: `${startDate}T00:00:00`,
      EndDate: endDate ? `${endDate}T00:00:00` : null,
      OccurrenceRangeType: range.type,
      OccurrenceRangeValue: range.value,
    })),
  ),
  'GET schedule/staffTargetPeriod': inCompany((question) => {
    const { company, rota } = askedFor(question);
    const target = targetsOf(company)[Number(question.query('StaffTargetKey')) - 1];
    if (!target) throw new Refusal(404, { Message: 'There is no such target.' });

    const { userKey } = question.account;
    return periodsOf(target, question.query('StartDate'), question.query('EndDate')).map((days) => {
      const [first, last] = [days[0] ?? '', days.at(-1) ?? ''];
      const own = days
        .flatMap(rota.shiftsOn)
        .filter(({ staff, task }) => staff.userKey === userKey && task.isCredit);
      const hours = own.reduce((sum, shift) => sum + hoursOf(shift), 0);
      return {
        StartDate: `${first}T00:00:00`,
        EndDate: `${last}T00:00:00`,
        Interval: `${shortDate(first, company)} - ${shortDate(last, company)}`,
        TypeDescription: target.unit,
        StaffTarget: {
          ActualValue: target.unit === 'Shifts' ? own.length : hours,
          MobileTarget: target.goal ?? 0,
        },
      };
    });
  }),
};

/** The days of each period that has one between the two given. */
function periodsOf({ range }: Target, start: string, end: string): string[][] {
  const { startOf, numberOf } = range.type === WEEKS ? weeks(range.value) : months(range.value);
  const first = numberOf(start);
  return Array.from({ length: Math.max(0, numberOf(end) - first + 1) }, (_, index) => {
    const firstDay = startOf(first + index);
    const length = startOf(first + index + 1) - firstDay;
    return Array.from({ length }, (_day, day) => dateOf(firstDay + day));
  });
}

/** Days are counted from a Thursday. */
const MONDAY = 4;

const weeks = (count: number) => ({
  startOf: (period: number) => period * count * 7 + MONDAY,
  numberOf: (date: string) => Math.floor((dayNumber(date) - MONDAY) / (count * 7)),
});

const months = (count: number) => ({
  startOf(period: number) {
    const month = period * count;
    const firstDay = new Date(Date.UTC(Math.floor(month / 12), month % 12));
    return dayNumber(firstDay.toISOString().slice(0, 10));
  },
  numberOf(date: string) {
    const [year = 0, month = 0] = date.split('-').map(Number);
    return Math.floor((year * 12 + month - 1) / count);
  },
});
