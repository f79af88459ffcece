import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';
import { type Bundle, createBundle } from './bundles.ts';
import type { ChangeTicket } from './changeTickets.ts';
import type { SentForm } from './sentForm.ts';

export const RequestType = { add: 1, remove: 2, waitlist: 3 } as const;

export const Status = { pending: 1, approved: 2, denied: -2, canceled: -3 } as const;

/** A staff member's wish for one day. */
export type StoredRequest = {
  requestKey: string;
  /** Of those that were sent together and are decided together. */
  bundleKey?: string;
  type: (typeof RequestType)[keyof typeof RequestType];
  status: (typeof Status)[keyof typeof Status];
  staff: StaffMember;
  task: Task;
  date: string;
  /** Texts of the company's wall clock, like the time at which it was sent. */
  start?: string;
  end?: string;
  submitted: string;
  /** Of the account that sent it, who may be somebody else. */
  sentBy?: string;
  credit?: string;
  notes: string[];
  /** That the person wants to be taken off. */
  shift?: Shift;
  /** The user key of the approver whom the person has chosen. */
  assignedTo?: string;
  /** The company's own form, where the task has one. */
  form?: SentForm;
  isConflict: boolean;
  /** What the request's own screen is told besides, in the words of that answer. */
  details?: Record<string, unknown>;
};

/**
 * How a day answers a request:
 * - free: it can be had.
 * - full: one can wait for it.
 * - contested: one can wait for it, though too few people are left.
 * - blocked: too few people are left.
 * - deceptive: it looks free, and the request runs into a conflict once it is sent.
 * - splitting: it looks free, and the request would split another shift.
 * - inactive: there is no such shift on that day. A range may span it.
 */
export type DayKind =
  'free' | 'full' | 'contested' | 'blocked' | 'deceptive' | 'splitting' | 'inactive';

/** What one company knows of requests. */
export type RequestBook = {
  requests: StoredRequest[];
  /** By their keys. */
  bundles: Map<string, Bundle>;
  tickets: ChangeTicket[];
  /** Days that tests have made free, full or whatever else they need. */
  days: Map<string, DayKind>;
};

const books = new WeakMap<Rota, RequestBook>();

export function requestBookOf(rota: Rota): RequestBook {
  const book = books.get(rota) ?? {
    requests: [],
    bundles: new Map(),
    tickets: [],
    days: new Map(),
  };
  books.set(rota, book);
  return book;
}

/** It counts as a day that the person has had. */
export const isOpenOrApproved = ({ status, type }: StoredRequest) =>
  type !== RequestType.remove && (status === Status.pending || status === Status.approved);

/** Some have the same number as a change to the schedule: nothing keeps the two apart. */
const FIRST_KEY = 4692;

export type NewRequest = Pick<StoredRequest, 'staff' | 'task' | 'date' | 'submitted'> &
  Partial<StoredRequest>;

export function addRequest({ requests, bundles }: RequestBook, request: NewRequest): StoredRequest {
  const stored: StoredRequest = {
    requestKey: keyOf('request', FIRST_KEY + requests.length),
    type: RequestType.add,
    status: Status.pending,
    isConflict: false,
    notes: [],
    ...request,
  };
  requests.push(stored);
  const { bundleKey } = stored;
  if (bundleKey && !bundles.has(bundleKey)) bundles.set(bundleKey, createBundle(stored));
  return stored;
}

/** What is sent by itself makes up a bundle too, and one approver decides it. */
export function addSingleRequest(book: RequestBook, request: NewRequest): StoredRequest {
  const bundleKey = nextBundleKey(book);
  book.bundles.set(bundleKey, createBundle(request, 1));
  return addRequest(book, { ...request, bundleKey });
}

/** Named after the first request that is in it. */
export const nextBundleKey = ({ requests }: RequestBook) =>
  keyOf('requestBundle', requests.length + 1);

export const bundleOf = ({ bundles }: RequestBook, { bundleKey = '' }: StoredRequest) =>
  bundles.get(bundleKey);
