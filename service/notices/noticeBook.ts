import type { Rota } from '../hospital/hospital.ts';

/** The kinds of notices that the service sends by itself, as the app is told. */
export const NoticeType = {
  requestApproved: 0,
  requestDenied: 1,
  requestWaits: 2,
  requestReturned: 3,
  swapApproved: 10,
  swapDenied: 11,
  swapWaits: 12,
  marketApproved: 20,
  marketDenied: 21,
  marketWaits: 22,
  assignments: 40,
  fromScheduler: 50,
  selfSchedulingOpened: 80,
  selfSchedulingClosed: 81,
} as const;

/** What one person is told. */
export type News = {
  /** Nobody is told the same twice. */
  id: string;
  type: number;
  title: string;
  subtitle?: string;
  /** The record that it's about, and whatever else its kind has, in the words of the answer. */
  about?: Record<string, unknown>;
};

export type Notice = News & {
  key: number;
  userKey: string;
  isRead: boolean;
  isArchived: boolean;
  createdUtc: string;
  /** On the company's wall clock. */
  createdLocal: string;
  modifiedUtc: string;
};

export type NoticeBook = { notices: Notice[]; lastKey: number; told: Set<string> };

const books = new WeakMap<Rota, NoticeBook>();

/** Of one company, the latest last. */
export function noticeBookOf(rota: Rota): NoticeBook {
  const book = books.get(rota) ?? { notices: [], lastKey: 0, told: new Set() };
  books.set(rota, book);
  return book;
}

type NewNotice = News &
  Pick<Notice, 'userKey' | 'createdUtc' | 'createdLocal'> & { isRead?: boolean };

export function addNotice(book: NoticeBook, notice: NewNotice): Notice | undefined {
  const id = `${notice.userKey} ${notice.id}`;
  if (book.told.has(id)) return undefined;
  book.told.add(id);
  book.lastKey += 1;
  const stored: Notice = {
    isRead: false,
    isArchived: false,
    modifiedUtc: notice.createdUtc,
    ...notice,
    key: book.lastKey,
  };
  book.notices.push(stored);
  return stored;
}
