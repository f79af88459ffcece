import { sentFor, sentTo } from '../assignments/sentAssignments.ts';
import { mayDecide } from '../requests/bundleRules.ts';
import { type Bundle, BundleEvent } from '../requests/bundles.ts';
import { bundleOf, Status, type StoredRequest } from '../requests/requestBook.ts';
import type { RequestViewer } from '../requests/requestViewer.ts';
import { isWaiting, knownPostings, MarketType } from '../swaps/postings.ts';
import type { SwapStatus } from '../swaps/swap.ts';
import { knownSwaps } from '../swaps/swapBook.ts';
import { type News, NoticeType } from './noticeBook.ts';
import { selfSchedulingNews } from './periodNews.ts';

/** What waits for this person, and what was decided about what they have asked for. */
export const newsFor = (asker: RequestViewer): News[] => [
  ...requestNews(asker),
  ...swapNews(asker),
  ...marketNews(asker),
  ...selfSchedulingNews(asker),
  ...assignmentNews(asker),
];

const dayFormat = new Intl.DateTimeFormat('en-US', {
  ...{ weekday: 'short', month: 'short', day: 'numeric' },
  timeZone: 'UTC',
});
const onDay = (name: string, date: string) =>
  `${name} on ${dayFormat.format(new Date(`${date}T00:00:00Z`))}`;

type PersonName = { firstName: string; lastName: string };
const nameOf = ({ firstName, lastName }: PersonName) => `${firstName} ${lastName}`;

function requestNews(asker: RequestViewer): News[] {
  const { book, isOwn } = asker;
  const seen = new Set<string>();
  return book.requests.flatMap((request): News[] => {
    const { requestKey, bundleKey, staff, task, date } = request;
    // What was sent together is told of once.
    const key = bundleKey ?? requestKey;
    if (seen.has(key)) return [];
    seen.add(key);
    const bundle = bundleOf(book, request);
    const kind = isOwn(request)
      ? ownRequestNews(request, bundle?.isReturned)
      : mayDecide(asker, request) && ([NoticeType.requestWaits, 'Request Pending'] as const);
    if (!kind) return [];
    const [type, title] = kind;
    const what = onDay(task.name, date);
    return [
      {
        id: [key, type, bundle?.step, bundle && returnsOf(bundle)].join(' '),
        type,
        title,
        subtitle: isOwn(request) ? what : `${nameOf(staff)}: ${what}`,
        about: {
          RequestKey: requestKey,
          RequestBundleKey: bundleKey,
          ReturnedRequestNote: bundle?.isReturned ? bundle.log.at(-1)?.note : undefined,
        },
      },
    ];
  });
}

/** Each time it comes back, its sender and then its approvers are told anew. */
const returnsOf = ({ log }: Bundle) =>
  log.filter(({ event }) => event === BundleEvent.returned).length;

function ownRequestNews({ status }: StoredRequest, isReturned = false) {
  if (status === Status.approved) return [NoticeType.requestApproved, 'Request Approved'] as const;
  if (status === Status.denied) return [NoticeType.requestDenied, 'Request Denied'] as const;
  if (status === Status.pending && isReturned) {
    return [NoticeType.requestReturned, 'Request Returned'] as const;
  }
  return undefined;
}

const isDenied = (status: SwapStatus) => status.startsWith('rejected');

function swapNews({ rota, ownStaff, isApprover }: RequestViewer): News[] {
  return knownSwaps(rota).flatMap(({ parts: [part], status, firstStatus }): News[] => {
    if (!part || status === firstStatus) return [];
    const { requestKey, shift, from, to } = part;
    const about = { RequestKey: requestKey };
    const what = onDay(shift.task.name, shift.date);
    const tell = (type: number, title: string, subtitle = what) => [
      { id: `${requestKey} ${status}`, type, title, subtitle, about },
    ];
    const isAsked =
      (status === 'waitsForStaff' && to === ownStaff) || (status === 'waitsForAdmin' && isApprover);
    if (isAsked) return tell(NoticeType.swapWaits, 'Swap Pending', `${nameOf(from)}: ${what}`);
    if (from !== ownStaff) return [];
    if (status === 'approved') return tell(NoticeType.swapApproved, 'Swap Approved');
    return isDenied(status) ? tell(NoticeType.swapDenied, 'Swap Denied') : [];
  });
}

function marketNews({ rota, ownStaff, isApprover }: RequestViewer): News[] {
  return knownPostings(rota).flatMap(({ itemKey, shift, from, marketType, applications }) =>
    applications.flatMap((application): News[] => {
      const { requestKey, status, staff } = application;
      const about = { SwapMarketItemKey: itemKey };
      const what = onDay(shift.task.name, shift.date);
      const tell = (type: number, title: string, subtitle = what) => [
        { id: `${requestKey} ${status}`, type, title, subtitle, about },
      ];
      const isAdminAsked = status === 'waitsForAdmin' || marketType === MarketType.admin;
      if (isWaiting(application) && (isAdminAsked ? isApprover : from === ownStaff)) {
        return tell(NoticeType.marketWaits, 'Shift Request Pending', `${nameOf(staff)}: ${what}`);
      }
      if (staff !== ownStaff) return [];
      if (status === 'approved') return tell(NoticeType.marketApproved, 'Shift Request Approved');
      return isDenied(status) ? tell(NoticeType.marketDenied, 'Shift Request Denied') : [];
    }),
  );
}

function assignmentNews({ rota, ownStaff, today }: RequestViewer): News[] {
  if (!ownStaff) return [];
  sentFor(rota, today, today);
  return sentTo(rota, ownStaff, today).map((sent) => ({
    id: `assignments ${sent.key}`,
    type: NoticeType.assignments,
    title: onDay('Your assignments', sent.date),
    about: {
      NotificationEventKey: sent.key,
      // It changes after the notice was written.
      get ConfirmationStatus() {
        return sent.status;
      },
    },
  }));
}
