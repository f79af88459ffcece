import type { Asked } from '../calls/asked.ts';
import { dateOf } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';
import { planShift, replaceShifts } from '../schedule/planShift.ts';

/** A change to a colleague's day that waits for a decision. */
export type ChangeTicket = {
  ticketKey: string;
  staff: StaffMember;
  date: string;
  submitted: string;
  /** What takes the place of all that the person has on that day. */
  after: { task: Task; note?: string }[];
  /** The latest comes first. */
  notes: { text: string; userName: string }[];
  /** Who has let it pass, and when as a UTC text without its "Z", for each step that lies behind it. */
  passed: { userKey?: string; userName: string; at: string }[];
  isRejected: boolean;
};

type Step = {
  name: string;
  promoteButtonText: string;
  promoteNoteRequired?: true;
  isPublishStep?: true;
};

export const TICKET_STEPS: readonly Step[] = [
  { name: 'Charge Nurse', promoteButtonText: 'Approve' },
  { name: 'Staffing Office', promoteButtonText: 'Approve', promoteNoteRequired: true },
  { name: 'Publication', promoteButtonText: 'Publish', isPublishStep: true },
];

export const isDecided = ({ isRejected, passed }: ChangeTicket) =>
  isRejected || passed.length === TICKET_STEPS.length;

/** Nobody decides in two steps. */
export const isForDecision = ({ isApprover, userKey }: Asked, ticket: ChangeTicket) =>
  isApprover && !isDecided(ticket) && ticket.passed.every((one) => one.userKey !== userKey);

/** The change is on the schedule from now on. */
export function publish(rota: Rota, { ticketKey, staff, date, after }: ChangeTicket) {
  const shifts = after.map(({ task, note }, index) =>
    planShift({
      shiftKey: keyOf('shift', FIRST_PUBLISHED_KEY + Number(ticketKey) * 10 + index),
      ...{ date, staff, task, note },
    }),
  );
  replaceShifts(rota, staff, date, shifts);
}

const FIRST_PUBLISHED_KEY = 810_000_000;

/** One waits in the middle of its way, and one only has to be published. */
export function firstTickets({ staff, tasks, shiftsOn }: Rota, today: number): ChangeTicket[] {
  const colleagues = staff.filter(({ userKey }) => !userKey);
  const [charge, office] = colleagues.map(({ firstName, lastName }) => `${firstName} ${lastName}`);
  const [day, night, late] = tasks.filter(({ isCredit }) => isCredit);
  if (!charge || !office || !day || !night || !late) return [];

  const submitted = `${dateOf(today - 1)}T09:15:00`;
  const passedBy = (userName: string, time: string) => ({
    userName,
    at: `${dateOf(today - 1)}T${time}:00`,
  });
  const createTicket = (
    ticketKey: string,
    inDays: number,
    isWorking: boolean,
    rest: Pick<ChangeTicket, 'after' | 'notes' | 'passed'>,
  ): ChangeTicket[] => {
    const date = dateOf(today + inDays);
    const works = (one: StaffMember) => shiftsOn(date).some((shift) => shift.staff === one);
    const member = colleagues.find((one) => works(one) === isWorking);
    return member
      ? [{ ticketKey, staff: member, date, submitted, isRejected: false, ...rest }]
      : [];
  };
  return [
    ...createTicket('4711', 9, true, {
      after: [{ task: day, note: 'Until the relief comes<br/>Keys at the desk' }, { task: late }],
      notes: [{ text: 'Agreed by phone', userName: 'Samuel Whitlock' }],
      passed: [passedBy(charge, '13:30')],
    }),
    ...createTicket('4712', 11, false, {
      after: [{ task: night }],
      notes: [],
      passed: [passedBy(charge, '13:30'), passedBy(office, '18:05')],
    }),
  ];
}
