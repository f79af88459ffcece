import { companyOrRefuse } from '../../calls/access.ts';
import { clockIn, rotaOrRefuse } from '../../calls/asked.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { casesInSchedules } from '../../daily/casesInSchedules.ts';
import { dateOf, dayNumber } from '../../hospital/days.ts';
import type { Rota } from '../../hospital/hospital.ts';
import type { Shift } from '../../hospital/shifts.ts';
import { scheduleList } from '../../schedule/scheduleItems.ts';
import { unitOfView } from '../../schedule/views.ts';
import { Refusal } from '../../web/answer.ts';
import { linkOrRefuse } from './scheduleViews.ts';

/** What the app sends as `ScheduleListMode`. */
const OWN = '0';
const BY_TASK = '2';
const REAL_TIME = '3';

const FIRST_AND_LAST_NAME = 5;

export const schedule: Endpoints = {
  'GET schedule': inCompany((question) => {
    const mode = question.query('ScheduleListMode');
    const { company, rota } = askedFor(question);
    const withRooms = question.optionalQuery('IncludeDefaultRoomAssignments') === 'true';
    const shiftsOn = (date: string) => [
      ...rota.shiftsOn(date),
      ...casesInSchedules(rota, date, withRooms),
    ];
    const shifts = shiftsAskedFor(question, { ...rota, shiftsOn });
    const chosen = mode === OWN ? shifts.filter(isOf(question)) : shifts;
    return scheduleList(company, inOrder(chosen, mode));
  }),
  'GET schedule/viewSchedule': inCompany((question) => {
    const { company, rota } = askedFor(question);
    const unit = unitOfView(rota, question.query('ScheduleViewKey'));
    const shifts = shiftsAskedFor(question, rota).filter(({ task }) => task.unit === unit);
    return scheduleList(company, inOrder(shifts, question.query('ScheduleListMode')));
  }),

  'GET schedule/link': inCompany((question) => {
    const { company, world, query, optionalQuery } = question;
    const rota = rotaOrRefuse(world, company);
    const { name, holds, linkKey } = linkOrRefuse(rota, query('LinkKey'));
    const mode = query('ScheduleListMode');
    const isOn = isOnAt(clockIn(company, world));

    // Tonight's people may have come yesterday.
    const shifts = shiftsAskedFor(question, rota, mode === REAL_TIME ? 1 : 0).filter(
      (shift) => holds(shift.task) && (mode !== REAL_TIME || isOn(shift)),
    );
    const itemFor = (shift: Shift) => ({ itemType: 5, linkKey, isOnNow: isOn(shift) });
    return {
      ...scheduleList(company, inOrder(shifts, mode), itemFor),
      headerContent: `<p><b>${name}</b><br>Call the switchboard for anything urgent.</p>`,
      organizationQuickLinkStaffDisplayFormat:
        optionalQuery('IsOrganizationQuickLink') === 'true' ? FIRST_AND_LAST_NAME : undefined,
    };
  }),
};

export function askedFor({ account, world, query }: CompanyQuestion) {
  const company = companyOrRefuse(world, account, query('CompanyKey'));
  return { company, rota: rotaOrRefuse(world, company) };
}

/** The first and the last day count, whatever time of day comes with them. */
function shiftsAskedFor({ query }: CompanyQuestion, { shiftsOn }: Rota, daysBefore = 0): Shift[] {
  const first = dayNumber(query('StartDate').slice(0, 10)) - daysBefore;
  const last = dayNumber(query('EndDate').slice(0, 10));
  if (Number.isNaN(last - first)) throw new Refusal(400, { Message: 'These are no dates.' });
  const count = Math.max(0, last - first + 1);
  return Array.from({ length: count }, (_, index) => shiftsOn(dateOf(first + index))).flat();
}

const isOf =
  ({ account }: CompanyQuestion) =>
  ({ staff }: Shift) =>
    staff.userKey === account.userKey;

/** By day, and within the day as the view lists them. */
function inOrder(shifts: Shift[], mode: string): Shift[] {
  const place = ({ start = '', task, staff }: Shift) => {
    if (mode === OWN) return start;
    return mode === BY_TASK ? task.taskKey : staff.order;
  };
  return shifts.toSorted(
    (one, other) => compare(one.date, other.date) || compare(place(one), place(other)),
  );
}

const compare = <Value extends string | number>(one: Value, other: Value) =>
  Number(one > other) - Number(one < other);

const isOnAt =
  (now: string) =>
  ({ date, start, end }: Shift) =>
    start && end ? start <= now && now < end : now.startsWith(date);
