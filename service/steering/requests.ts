import type { ChangeTicket } from '../requests/changeTickets.ts';
import {
  addRequest,
  type DayKind,
  requestBookOf,
  type StoredRequest,
} from '../requests/requestBook.ts';
import { type Finder, found } from './finder.ts';

type NewRequest = Partial<Omit<StoredRequest, 'staff' | 'task'>> & {
  /** "YYYY-MM-DD" */
  date: string;
  /** Who sent it; a colleague without an account unless given. */
  email?: string;
  /** Name or short name; vacation unless given. */
  task?: string;
};

/** What becomes of requests while the app runs. */
export function createRequestSteering({ rotaOf, staffOf }: Finder) {
  return {
    /** Gives the key of the new request. */
    addRequest(
      companyName: string,
      { date, email, task: taskName = 'VAC', ...rest }: NewRequest,
    ): string {
      const rota = rotaOf(companyName);
      const { staff, tasks } = rota;
      const member = email ? staffOf(email, companyName) : staff.find(({ userKey }) => !userKey);
      const task = tasks.find(({ name, abbreviation }) => [name, abbreviation].includes(taskName));
      const submitted = `${date}T09:15:00`;
      return addRequest(requestBookOf(rota), {
        submitted,
        ...rest,
        date,
        task: found(task, `task ${taskName}`),
        staff: found(member, 'colleague without an account'),
      }).requestKey;
    },
    /** As somebody else would, such as another approver. */
    changeRequest(companyName: string, requestKey: string, changes: Partial<StoredRequest>) {
      const { requests } = requestBookOf(rotaOf(companyName));
      const request = requests.find((one) => one.requestKey === requestKey);
      Object.assign(found(request, `request ${requestKey}`), changes);
    },
    /** Likewise for a change to the schedule. */
    changeTicket(companyName: string, ticketKey: string, changes: Partial<ChangeTicket>) {
      const { tickets } = requestBookOf(rotaOf(companyName));
      const ticket = tickets.find((one) => one.ticketKey === ticketKey);
      Object.assign(found(ticket, `ticket ${ticketKey}`), changes);
    },
    /** How the day answers requests from now on; without a kind, as it did at first. */
    setRequestDay(companyName: string, date: string, kind?: DayKind) {
      const { days } = requestBookOf(rotaOf(companyName));
      if (kind) days.set(date, kind);
      else days.delete(date);
    },
  };
}
