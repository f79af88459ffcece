import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppDispatch, AppThunk, RootState } from 'app/foundation/state';
import { refreshBadgeCounts } from 'app/session/badges';
import { cached } from 'app/session/server';
import type { MessageThread } from './records';
import {
  askForThreads,
  fetchPage,
  fetchThread,
  type OfMessaging,
  type OfThread,
} from './threadCalls';
import {
  getMostRecentMessageThreadModificationDate,
  type MessageThreads,
  mergeMessageThreads,
} from './threads';
import { newestTime } from './utcTimes';

interface ThreadList {
  threads: MessageThreads;
  /** At least so many more are there, but can't be shown. */
  missing: number;
  /** How many there are, archived ones too. Unknown where they all come at once. */
  totalMessageThreadsCount?: number;
  /** That were asked for. */
  pageCount: number;
  /** What the lists from the service go up to: the answer to a change says nothing of other threads. */
  changesUntil?: string;
}

/** Every change to threads asks for what is on screen of these again. */
const THREADS = 'MessageThreads';

export const threadApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [THREADS] })
  .injectEndpoints({
    endpoints: (build) => ({
      /** Goes on with what is there already: only what has changed since is asked for. */
      messageThreads: build.query<ThreadList, OfMessaging>({
        queryFn: (args, { getState }) => {
          const state = getState() as RootState;
          const isPaged = isFeatureEnabled(state, FeatureKey.MobileUpdatedMessageThreadsApi);
          const getHeld = () => getThreadList(getState() as RootState, args);
          return cached(isPaged ? fetchPages(args, getHeld) : fetchChanged(args, getHeld), take);
        },
        // What the list marks as unread is counted on the badge.
        onQueryStarted: (_args, { dispatch }) => (dispatch as AppDispatch)(refreshBadgeCounts()),
        providesTags: [THREADS],
      }),
      /** The thread of a screen, which may not be in the list yet. Null: there is none. */
      messageThread: build.query<MessageThread | null, OfThread>({
        queryFn: async ({ messageThreadKey, ...args }, { getState }) => {
          const state = getState() as RootState;
          const isFirstTime = !getMessageThread(state, { ...args, messageThreadKey });
          const threads = getThreadList(state, args)?.threads ?? {};
          const held = threads[messageThreadKey];
          if (held && isFirstTime) return { data: held };
          return cached(fetchThread(args, messageThreadKey, threads), (thread) => thread);
        },
        providesTags: [THREADS],
      }),
    }),
  });

export const { useMessageThreadsQuery, useMessageThreadQuery } = threadApi;

const take = (list: ThreadList | null) => list as ThreadList;

export const getThreadList = (state: RootState, args: OfMessaging): ThreadList | undefined =>
  threadApi.endpoints.messageThreads.select(args)(state as never).data;

const getMessageThread = (state: RootState, args: OfThread): MessageThread | null | undefined =>
  threadApi.endpoints.messageThread.select(args)(state as never).data;

type GetHeld = () => ThreadList | undefined;

async function fetchChanged(args: OfMessaging, getHeld: GetHeld): Promise<ThreadList> {
  const since = getHeld()?.changesUntil;
  const { items: changed, missing } = await askForThreads(args, since);
  return {
    threads: mergeMessageThreads(getHeld()?.threads ?? {}, changed),
    // The latest are told of more than once.
    missing: since ? Math.max(getHeld()?.missing ?? 0, missing) : missing,
    pageCount: 0,
    changesUntil: changesUntilOf(changed, since),
  };
}

/**
 * At first one page. After that all that has changed since, which may be more than a page; where the service gave no date
 * to go on from, all that is held.
 */
async function fetchPages(args: OfMessaging, getHeld: GetHeld): Promise<ThreadList> {
  const { changesUntil: since, pageCount: heldPages = 1 } = getHeld() ?? {};
  const first = await fetchPage(args, 1, since);
  const { count } = first;
  const news = [...first.items];
  let { missing } = first;
  const isMoreDue = (pageNumber: number) =>
    since ? news.length + missing < count : pageNumber <= heldPages;
  for (let pageNumber = 2; isMoreDue(pageNumber); pageNumber += 1) {
    const page = await fetchPage(args, pageNumber, since);
    // Whatever was counted.
    if (page.items.length + page.missing === 0) break;
    news.push(...page.items);
    missing += page.missing;
  }

  const held = getHeld();
  const threads = mergeMessageThreads(held?.threads ?? {}, news);
  const added = Object.keys(threads).length - Object.keys(held?.threads ?? {}).length;
  return {
    threads,
    missing: since ? Math.max(held?.missing ?? 0, missing) : missing,
    // Some of those may have been counted before: the next page tells how many there are.
    totalMessageThreadsCount: since ? (held?.totalMessageThreadsCount ?? 0) + added : count,
    pageCount: Math.max(heldPages, held?.pageCount ?? 0),
    // Not by the later pages: what changed between them would never be told.
    changesUntil: changesUntilOf(first.items, since),
  };
}

const changesUntilOf = (changed: MessageThread[], since: string | undefined) =>
  changed.length ? getMostRecentMessageThreadModificationDate(changed) : since;

/** False while the list isn't there, and once nothing is left to ask for. */
export const hasMoreThreads = (list: ThreadList | undefined): boolean =>
  Object.keys(list?.threads ?? {}).length < (list?.totalMessageThreadsCount ?? 0);

const asked = new Map<string, Promise<void>>();

/** The threads that follow those in the list. Asked for once for all who wish them; rejects when it fails. */
export const fetchMessageThreadsPage =
  (args: OfMessaging): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const pageNumber = (getThreadList(getState(), args)?.pageCount ?? 0) + 1;
    const wish = JSON.stringify([args.companyKey, args.phiEnabled, pageNumber]);
    const running = asked.get(wish);
    if (running) return running;
    const answer = dispatch(addPage(args, pageNumber)).finally(() => asked.delete(wish));
    asked.set(wish, answer);
    return answer;
  };

const addPage =
  (args: OfMessaging, pageNumber: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { items, missing, count } = await fetchPage(args, pageNumber);
    dispatch(
      updateThreadList(args, (list) => ({
        ...list,
        threads: mergeMessageThreads(list.threads, items),
        missing: list.missing + missing,
        // An empty page is the last one, whatever was counted.
        totalMessageThreadsCount: items.length + missing ? count : Object.keys(list.threads).length,
        pageCount: Math.max(pageNumber, list.pageCount),
      })),
    );
  };

const updateThreadList =
  (args: OfMessaging, change: (list: ThreadList) => ThreadList): AppThunk =>
  (dispatch, getState) => {
    const list = getThreadList(getState(), args);
    if (!list) return;
    dispatch(threadApi.util.updateQueryData('messageThreads', args, () => change(list)));
  };

/** What the service says of threads after a change. */
export const takeMessageThreads = (args: OfMessaging, threads: MessageThread[]): AppThunk =>
  updateThreadList(args, (list) => ({
    ...list,
    threads: mergeMessageThreads(list.threads, threads),
  }));

/**
 * For its chat, where somebody may answer now and not later, and for the list. Asks for no more than what has changed
 * since; what it can't learn now, the next time tells.
 */
export const followThread =
  (thread: OfThread): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { messageThreadKey, ...args } = thread;
    const held =
      getMessageThread(getState(), thread) ??
      getThreadList(getState(), args)?.threads[messageThreadKey];
    if (!held) return;
    const since = newestTime([held.dateModifiedUtc]);
    const { items } = await askForThreads(args, since).catch(() => ({ items: [] }));
    const changed = items.find((one) => one.messageThreadKey === messageThreadKey);
    if (!changed) return;
    dispatch(threadApi.util.updateQueryData('messageThread', thread, () => changed));
    dispatch(takeMessageThreads(args, [changed]));
  };

/** Asks for them again wherever they are on screen. */
export const refreshMessageThreads = () => threadApi.util.invalidateTags([THREADS]);

/** Whoever has seen the messages of a thread has read it. Tells whether that was news. */
export const readMessageThread =
  ({ messageThreadKey, ...args }: OfThread): AppThunk<boolean> =>
  (dispatch, getState) => {
    const thread =
      getThreadList(getState(), args)?.threads[messageThreadKey] ??
      getMessageThread(getState(), { ...args, messageThreadKey });
    if (!thread?.hasUnreadMessages) return false;
    dispatch(takeMessageThreads(args, [{ ...thread, hasUnreadMessages: false }]));
    return true;
  };
