import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppDispatch, AppThunk, RootState } from 'app/foundation/state';
import { fetchBadgeCounts } from 'app/session/badges';
import { inCompany } from 'app/session/companies';
import { Api, cached } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import { getMostRecentMessageCreationDate, mergeMessages, messagesAfter } from './messages';
import type { MessageDto, ReadReceiptDto } from './records';
import { type OfThread, readMessageThread } from './threadApi';

const READ_RECEIPTS = 'ReadReceipts';

export const messageApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [READ_RECEIPTS] })
  .injectEndpoints({
    endpoints: (build) => ({
      /** The oldest first. Asking for them moves one's own read receipt. */
      messages: build.query<MessageDto[], OfThread>({
        queryFn: (thread, { getState }) => {
          const getHeld = () => getMessages(getState() as RootState, thread);
          const isAlwaysWhole = isFeatureEnabled(
            getState() as RootState,
            FeatureKey.EnhancedMobileSecurityUpdates,
          );
          const since = isAlwaysWhole ? undefined : getMostRecentMessageCreationDate(getHeld());
          return cached(fetchMessages(thread, since), (answer) =>
            mergeMessages(getHeld(), answer ?? []),
          );
        },
        onQueryStarted: async (thread, { dispatch, getState, queryFulfilled }) => {
          const lastKey = getMessages(getState() as RootState, thread).at(-1)?.MessageKey;
          const answer = await queryFulfilled.catch(() => undefined);
          if (!answer || !thread.phiEnabled) return;
          (dispatch as AppDispatch)(countAsRead(thread, messagesAfter(answer.data, lastKey)));
        },
      }),
      /** In the order of the service: the first of somebody else counts. */
      readReceipts: build.query<ReadReceiptDto[], Omit<OfThread, 'phiEnabled'>>({
        queryFn: (thread) =>
          cached(
            Api._getJson<ReadReceiptDto[]>(`${pathOf(thread)}/readReceipts`, null, {
              expects: 'list',
            }),
            (answer) => answer ?? [],
          ),
        // An old one would say that what was read since is new.
        keepUnusedDataFor: 0,
        providesTags: (_answer, _error, { messageThreadKey }) => [
          { type: READ_RECEIPTS, id: messageThreadKey },
        ],
      }),
    }),
  });

export const { useMessagesQuery, useReadReceiptsQuery } = messageApi;

/** The list of threads may not know yet that there was something to read. */
const countAsRead =
  (thread: OfThread, news: MessageDto[]): AppThunk =>
  (dispatch, getState) => {
    const userKey = getCurrentUser(getState())?.UserKey;
    const wasUnread = dispatch(readMessageThread(thread));
    if (!wasUnread && news.every(({ CreatedBy }) => CreatedBy.Key === userKey)) return;
    dispatch(fetchBadgeCounts()).catch((error) => Log.warn(error, { logTag: 'Messages' }));
  };

export const getMessages = (state: RootState, thread: OfThread): MessageDto[] =>
  messageApi.endpoints.messages.select(thread)(state as never).data ?? NO_MESSAGES;

const NO_MESSAGES: MessageDto[] = [];

export const pathOf = ({ companyKey, messageThreadKey }: Omit<OfThread, 'phiEnabled'>) =>
  `messaging/${encodeURIComponent(companyKey)}/messageThreads/${messageThreadKey}`;

export async function fetchMessages(
  thread: OfThread,
  dateModifiedAfterUtc?: string,
): Promise<MessageDto[]> {
  const answer = await Api._getJson<(Omit<MessageDto, 'Content'> & { Content: string | null })[]>(
    `${pathOf(thread)}/messages`,
    dateModifiedAfterUtc ? { dateModifiedAfterUtc } : null,
    {
      phiEnabled: thread.phiEnabled,
      expects: 'list',
      headers: inCompany(thread.companyKey),
      // Every conversation begins with a message: without any it's gone.
      resolveCondition: ({ status }) => status !== 404 || dateModifiedAfterUtc !== undefined,
    },
  );
  return (answer ?? []).map((message) => ({ ...message, Content: message.Content ?? '' }));
}

export const refreshReadReceipts = (messageThreadKey: number) =>
  messageApi.util.invalidateTags([{ type: READ_RECEIPTS, id: messageThreadKey }]);
