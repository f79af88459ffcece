import { dateOf } from '../hospital/days.ts';
import type { Rota } from '../hospital/hospital.ts';
import { firstTickets } from './changeTickets.ts';
import {
  addRequest,
  addSingleRequest,
  type NewRequest,
  nextBundleKey,
  RequestType,
  requestBookOf,
  Status,
} from './requestBook.ts';

type FirstRequest = Omit<NewRequest, 'date' | 'submitted'> & { submitted?: string; inDays: number };

/** What colleagues have asked for before the service starts, and what became of everyone's last wishes. */
export function beginRequests(rota: Rota, today: number) {
  const { staff, tasks } = rota;
  const book = requestBookOf(rota);
  book.tickets = firstTickets(rota, today);
  const [vacation, education] = tasks.filter(({ isCredit }) => !isCredit);
  const [someone, another, third] = staff.filter(({ userKey }) => !userKey);
  if (!vacation || !education || !someone || !another || !third) return;

  const submitted = (daysAgo: number) => `${dateOf(today - daysAgo)}T09:15:00`;
  const ask = ({ inDays, ...more }: FirstRequest) => {
    const request = { submitted: submitted(3), date: dateOf(today + inDays), ...more };
    return request.bundleKey ? addRequest(book, request) : addSingleRequest(book, request);
  };

  for (const person of staff.filter(({ userKey }) => userKey)) {
    const own = { staff: person, task: vacation, submitted: submitted(60) };
    ask({ ...own, inDays: -20, status: Status.approved });
    ask({ ...own, inDays: -34, status: Status.denied, notes: ['Too few people that week'] });
  }

  const bundleKey = nextBundleKey(book);
  for (const inDays of [8, 9, 10]) ask({ staff: someone, task: vacation, inDays, bundleKey });
  ask({ staff: another, task: education, inDays: 12, notes: ['Course on wound care'] });
  ask({ staff: third, task: vacation, inDays: 15, type: RequestType.waitlist });
}
