import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { countGaps, type WithGaps } from 'app/foundation/records';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppDispatch, AppThunk, RootState } from 'app/foundation/state';
import { refreshBadgeCounts } from 'app/session/badges';
import { inCompany } from 'app/session/companies';
import { Api, cached } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import { getMostRecentMessageCreationDate, mergeMessages, messagesAfter } from './messages';
import type { MessageDto, ReadReceiptDto } from './records';
import { readMessageThread } from './threadApi';
import type { OfThread } from './threadCalls';

const READ_RECEIPTS = 'ReadReceipts';

export const messageApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [READ_RECEIPTS] })
  .injectEndpoints({
    endpoints: (build) => ({
      /** The oldest first. Asking for them moves one's own read receipt. */
      messages: build.query<WithGaps<MessageDto>, OfThread>({
        queryFn: (thread, { getState }) => {
          const getHeld = () => getChat(getState() as RootState, thread);
          const isAlwaysWhole = isFeatureEnabled(
            getState() as RootState,
            FeatureKey.EnhancedMobileSecurityUpdates,
          );
          const since = isAlwaysWhole
            ? undefined
            : getMostRecentMessageCreationDate(getHeld().items);
          return cached(askForMessages(thread, since), (answer) => {
            const held = getHeld();
            const { items, missing } = answer ?? NOTHING;
            return {
              items: mergeMessages(held.items, items),
              // The latest are told of more than once.
              missing: since ? Math.max(held.missing, missing) : missing,
            };
          });
        },
        onQueryStarted: async (thread, { dispatch, getState, queryFulfilled }) => {
          const lastKey = getChat(getState() as RootState, thread).items.at(-1)?.MessageKey;
          const answer = await queryFulfilled.catch(() => undefined);
          if (!answer || !thread.phiEnabled) return;
          (dispatch as AppDispatch)(countAsRead(thread, messagesAfter(answer.data.items, lastKey)));
        },
      }),
      /** In the order of the service: the first of somebody else counts. */
      readReceipts: build.query<ReadReceiptDto[], Omit<OfThread, 'phiEnabled'>>({
        queryFn: (thread) =>
          cached(
            Api._getJson<ReadReceiptDto[]>(`${pathOf(thread)}/readReceipts`, null, {
              expects: 'list',
              keepsGaps: false,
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
    dispatch(refreshBadgeCounts());
  };

export const getChat = (state: RootState, thread: OfThread): WithGaps<MessageDto> =>
  messageApi.endpoints.messages.select(thread)(state as never).data ?? NOTHING;

const NOTHING: WithGaps<MessageDto> = { items: [], missing: 0 };

export const pathOf = ({ companyKey, messageThreadKey }: Omit<OfThread, 'phiEnabled'>) =>
  `messaging/${encodeURIComponent(companyKey)}/messageThreads/${messageThreadKey}`;

type AnsweredMessage = Omit<MessageDto, 'Content' | 'CreatedBy'> & {
  Content: string | null;
  /** Missing once nobody knows any more who it was. */
  CreatedBy?: MessageDto['CreatedBy'] | null;
};

const NOBODY = { Key: '', Name: '' };

export async function askForMessages(
  thread: OfThread,
  dateModifiedAfterUtc?: string,
): Promise<WithGaps<MessageDto>> {
  const answer = await Api._getJson<(AnsweredMessage | null)[]>(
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
  const { items, missing } = countGaps(answer);
  return {
    items: items.map(({ Content, CreatedBy, ...message }) => ({
      ...message,
      Content: Content ?? '',
      CreatedBy: CreatedBy ?? NOBODY,
    })),
    missing,
  };
}

export const refreshReadReceipts = (messageThreadKey: number) =>
  messageApi.util.invalidateTags([{ type: READ_RECEIPTS, id: messageThreadKey }]);
