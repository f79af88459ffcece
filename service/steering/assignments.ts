import {
  Confirmation,
  sendAssignments,
  sentFor,
  sentUnder,
} from '../assignments/sentAssignments.ts';
import { type Finder, found } from './finder.ts';

type Status = keyof typeof Confirmation;

/** Who was told of their assignments, and what they said to that. */
export function createAssignmentSteering({ rotaOf, staffOf, now, today }: Finder) {
  const named = (companyName: string, key: number) =>
    found(sentUnder(rotaOf(companyName), key), `notice ${key} in ${companyName}`);

  return {
    /** Tells somebody what they do on a day, today unless it says another. Gives its key. */
    sendAssignments(
      email: string,
      companyName: string,
      { date = today(), status = 'unconfirmed' }: { date?: string; status?: Status } = {},
    ): number {
      const rota = rotaOf(companyName);
      sentFor(rota, date, today());
      return sendAssignments(rota, {
        date,
        staff: staffOf(email, companyName),
        status: Confirmation[status],
        sent: now().toISOString().slice(0, 19),
      }).key;
    },
    /** Somebody else was quicker. */
    changeAssignments(companyName: string, key: number, { status }: { status: Status }) {
      named(companyName, key).status = Confirmation[status];
    },
    sentAssignments: (companyName: string, date = today()) =>
      sentFor(rotaOf(companyName), date, today()).map(({ key, staff, status }) => ({
        key,
        name: `${staff.firstName} ${staff.lastName}`,
        status: STATUSES.find((name) => Confirmation[name] === status),
      })),
  };
}

const STATUSES = Object.keys(Confirmation) as Status[];
