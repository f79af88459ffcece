import type { Rota } from '../hospital/hospital.ts';
import type { Account } from '../hospital/people.ts';
import type { ChangeTicket } from '../requests/changeTickets.ts';
import type { DayKind } from '../requests/days.ts';
import { addRequest, type StoredRequest } from '../requests/requestBook.ts';

type Found = { account: (email: string) => Account; rotaOf: (companyName: string) => Rota };

type NewRequest = Partial<Omit<StoredRequest, 'staff' | 'task'>> & {
  /** "YYYY-MM-DD" */
  date: string;
  /** Who sent it; a colleague without an account unless given. */
  email?: string;
  /** Name or short name; vacation unless given. */
  task?: string;
};

/** What becomes of requests while the app runs. */
export function createRequestSteering({ account, rotaOf }: Found) {
  return {
    /** Gives the key of the new request. */
    addRequest(
      companyName: string,
      { date, email, task: taskName = 'VAC', ...rest }: NewRequest,
    ): string {
      const { staff, tasks, requestBook } = rotaOf(companyName);
      const userKey = email && account(email).userKey;
      const member = staff.find((one) => one.userKey === userKey);
      const task = tasks.find(({ name, abbreviation }) => [name, abbreviation].includes(taskName));
      if (!member || !task) throw new Error(`Not in ${companyName}: ${member ? taskName : email}`);
      const submitted = `${date}T09:15:00`;
      return addRequest(requestBook, { submitted, ...rest, date, task, staff: member }).requestKey;
    },
    /** As somebody else would, such as another approver. */
    changeRequest(companyName: string, requestKey: string, changes: Partial<StoredRequest>) {
      const { requests } = rotaOf(companyName).requestBook;
      const request = requests.find((one) => one.requestKey === requestKey);
      if (!request) throw new Error(`${companyName} has no request ${requestKey}`);
      Object.assign(request, changes);
    },
    /** Likewise for a change to the schedule. */
    changeTicket(companyName: string, ticketKey: string, changes: Partial<ChangeTicket>) {
      const { tickets } = rotaOf(companyName).requestBook;
      const ticket = tickets.find((one) => one.ticketKey === ticketKey);
      if (!ticket) throw new Error(`${companyName} has no ticket ${ticketKey}`);
      Object.assign(ticket, changes);
    },
    /** How the day answers requests from now on; without a kind, as it did at first. */
    setRequestDay(companyName: string, date: string, kind?: DayKind) {
      const { days } = rotaOf(companyName).requestBook;
      if (kind) days.set(date, kind);
      else days.delete(date);
    },
  };
}
