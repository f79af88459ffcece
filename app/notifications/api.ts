import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { convertCamelCaseObjectToPascalCase, countGaps } from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import { refreshBadgeCounts } from 'app/session/badges';
import type {
  ArchivedFilter,
  NotificationCenterItem,
  NotificationListArgs,
  NotificationListResult,
} from './types';

const NOTICES = 'Notices';

const notificationsApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [NOTICES] })
  .injectEndpoints({
    endpoints: (build) => ({
      notificationsFetchNotifications: build.query<NotificationListResult, NotificationListArgs>({
        query: ({ companyKey, archivedFilter, pageNumber }) => ({
          url: '/notification/list',
          params: {
            CompanyKey: companyKey,
            ArchivedFilter: archivedFilter,
            PageNumber: pageNumber,
          },
        }),
        transformResponse: ({ items, count }: { items: (object | null)[]; count: number }) => {
          const readable = countGaps(items);
          return {
            ...readable,
            items: readable.items.map((item) =>
              convertCamelCaseObjectToPascalCase<NotificationCenterItem>(item),
            ),
            count,
          };
        },
        providesTags: [NOTICES],
        extraOptions: {
          expects: { record: ['count'], lists: ['items'] },
          failureToldBy: 'caller',
        },
      }),
    }),
  });

export const { useNotificationsFetchNotificationsQuery } = notificationsApi;

/** The lists on screen, and the counts of what is unread with them. */
export const refreshNotices = (): AppThunk => (dispatch) => {
  dispatch(notificationsApi.util.invalidateTags([NOTICES]));
  dispatch(refreshBadgeCounts());
};

/** Until the lists have been asked for again, what was moved to the other one must not come back. */
export const forgetNotices =
  (keys: number[], archivedFilter: ArchivedFilter): AppThunk =>
  (dispatch, getState) => {
    const { selectInvalidatedBy, updateQueryData } = notificationsApi.util;
    for (const { originalArgs } of selectInvalidatedBy(getState(), [NOTICES])) {
      if (originalArgs.archivedFilter !== archivedFilter) continue;
      dispatch(
        updateQueryData('notificationsFetchNotifications', originalArgs, (list) => {
          const left = list.items.filter((item) => !keys.includes(item.NotificationCenterItemKey));
          list.count -= list.items.length - left.length;
          list.items = left;
        }),
      );
    }
  };
