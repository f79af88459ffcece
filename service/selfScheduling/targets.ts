import { shortDate } from '../hospital/companies.ts';
import { keyOf } from '../hospital/keys.ts';
import { hoursOf, type Shift } from '../hospital/shifts.ts';
import type { Period } from './periodBook.ts';
import { ownShifts } from './places.ts';
import type { SelfScheduler } from './scheduler.ts';

const HOURS = 1;
const SHIFTS = 2;

const [MIN, IDEAL, MAX, NONE] = [0, 1, 2, 3] as const;
const [DEFAULT, GREEN, RED] = [0, 1, 2] as const;

const isWeekend = ({ date }: Shift) => [0, 6].includes(new Date(date).getUTCDay());
const isNight = ({ task }: Shift) => task.name.endsWith('Night');
const sumOf = (shifts: Shift[], count: (shift: Shift) => number) =>
  shifts.reduce((sum, shift) => sum + count(shift), 0);

type Target = {
  name: string;
  type: typeof HOURS | typeof SHIFTS;
  /** Of all shifts that count as work. */
  reached: (shifts: Shift[]) => number;
  shown: typeof MIN | typeof IDEAL | typeof MAX | typeof NONE;
  goal: number;
  most: number;
  below: typeof DEFAULT | typeof GREEN | typeof RED;
  above: typeof DEFAULT | typeof GREEN | typeof RED;
  isByHalfMonth?: true;
};

const TARGETS: Target[] = [
  {
    name: 'Contract Hours',
    type: HOURS,
    // Handover takes a quarter of an hour.
    reached: (shifts) => sumOf(shifts, hoursOf) + shifts.length / 4,
    ...{ shown: MAX, goal: 160, most: 160, below: RED, above: GREEN },
  },
  {
    name: 'Weekend Shifts',
    type: SHIFTS,
    reached: (shifts) => shifts.filter(isWeekend).length,
    ...{ shown: MIN, goal: 2, most: 6, below: RED, above: GREEN },
    isByHalfMonth: true,
  },
  {
    name: 'Night Shifts',
    type: SHIFTS,
    reached: (shifts) => shifts.filter(isNight).length,
    ...{ shown: NONE, goal: 0, most: 8, below: DEFAULT, above: DEFAULT },
  },
];

/** How near a person is to what they are to reach in the ranges of a period. What is pending counts. */
export const targetsFor = ({ rota, ownStaff, company }: SelfScheduler, period: Period) =>
  TARGETS.flatMap((target, index) =>
    rangesOf(period, target).map((range) => {
      const shifts = ownShifts(rota, range, ownStaff).filter(({ task }) => task.isCredit);
      return {
        key: keyOf('selfTarget', index + 1),
        name: target.name,
        interval: `${shortDate(range.start, company)} - ${shortDate(range.end, company)}`,
        type: target.type,
        startDate: `${range.start}T00:00:00`,
        endDate: `${range.end}T00:00:00`,
        staffTarget: {
          actualValue: String(target.reached(shifts)),
          mobileTarget: target.goal,
          maxTarget: target.most,
          displayMobileDisplayValueType: target.shown,
        },
        aboveTargetConditionalFormatValueType: target.shown,
        belowTargetConditionalFormatValueType: target.shown,
        aboveTargetConditionalFormatStyleType: target.above,
        belowTargetConditionalFormatStyleType: target.below,
      };
    }),
  );

function rangesOf({ start, end }: Period, { isByHalfMonth }: Target) {
  const [middle, next] = [`${start.slice(0, 8)}15`, `${start.slice(0, 8)}16`];
  if (!isByHalfMonth || middle <= start || next >= end) return [{ start, end }];
  return [
    { start, end: middle },
    { start: next, end },
  ];
}
