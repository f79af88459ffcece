import { AFRESH, emptySplitApi } from 'app/foundation/emptySplitApi';
import {
  convertPascalCaseObjectToCamelCase,
  countGaps,
  type WithGaps,
} from 'app/foundation/records';
import {
  NotificationCenterItemConfirmationStatusType,
  NotificationCenterItemType,
} from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import {
  Api,
  answerTo,
  askAfresh,
  cached,
  getOwnAct,
  type Outcome,
  outcomeOf,
  within,
} from 'app/session/server';
import type { ItemKey, NotificationTrackerItem, Status } from './types';

/** `date` is a day, "YYYY-MM-DD". */
export interface TrackedDay {
  companyKey: string;
  date: string;
}

export const trackerApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    fetchNotificationTrackerItems: build.query<WithGaps<NotificationTrackerItem>, TrackedDay>({
      queryFn: ({ companyKey, date }) =>
        cached(
          Api._getJson<(object | null)[]>(
            'tracker/FetchNotificationTrackerItems',
            { companyKey, date },
            { expects: 'list' },
          ),
          (answer) => countGaps(answer?.map(toTrackerItem)),
        ),
    }),
  }),
});

export const { useFetchNotificationTrackerItemsQuery } = trackerApi;

/** Null where nobody knows who was told: no row could be sorted, or sent again, by its person. */
function toTrackerItem(item: object | null): NotificationTrackerItem | null {
  const read = item && convertPascalCaseObjectToCamelCase<NotificationTrackerItem>(item);
  return read?.staffMember ? read : null;
}

export const updateConfirmationStatus = (day: TrackedDay, key: ItemKey, status: Status) =>
  change('tracker/SetConfirmationStatus', day, [key], status, {
    NotificationTrackerItem: nameItem(key),
    ConfirmationStatus: status,
  });

/**
 * The notices that were sent before no longer count; the new ones are asked for. Nobody is asked again who has answered
 * since the list was loaded, or whom a colleague has asked again meanwhile.
 */
export const resendNotifications =
  (day: TrackedDay, keys: readonly ItemKey[]): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const act = getOwnAct();
    const { fetchNotificationTrackerItems } = trackerApi.endpoints;
    const latest = await answerTo(dispatch(askAfresh(fetchNotificationTrackerItems, day)), act);
    if (latest.end !== 'done') return latest;
    const statuses = new Map(latest.answer?.items.map((item) => [keyOf(item), statusOf(item)]));
    const open = keys.filter((key) => !SETTLED.has(statuses.get(key)));
    if (!open.length) {
      const isSentAgain = keys.some((key) => statuses.get(key) === Outdated);
      return isSentAgain ? { end: 'done' } : { end: 'refused', reason: ALL_ANSWERED, act };
    }

    const resend = change(
      'tracker/ResendNotifications',
      day,
      open,
      Outdated,
      { NotificationTrackerItems: open.map(nameItem) },
      `resend ${open.join()}`,
    );
    const outcome = await within(act, () => dispatch(resend));
    if (outcome.end === 'done') {
      dispatch(trackerApi.endpoints.fetchNotificationTrackerItems.initiate(day, AFRESH));
    }
    return outcome;
  };

const ALL_ANSWERED = 'They have all answered by now.';

const keyOf = (item: NotificationTrackerItem) => item.notificationTrackerItemKey;
const statusOf = (item: NotificationTrackerItem) => item.confirmationStatus;
const { Confirmed, Declined, Outdated } = NotificationCenterItemConfirmationStatusType;
const SETTLED = new Set<Status | undefined>([Confirmed, Declined, Outdated]);

const nameItem = (key: ItemKey) => ({
  NotificationTrackerItemKey: key,
  NotificationType: NotificationCenterItemType.AssignmentsAndChanges,
});

/** Once it's done, these notices have that status. */
function change(
  path: string,
  day: TrackedDay,
  keys: readonly ItemKey[],
  status: Status,
  body: object,
  once?: string,
): AppThunk<Promise<Outcome>> {
  return async (dispatch) => {
    const { endpoints, util } = trackerApi;
    const isChanged = (item: NotificationTrackerItem) =>
      keys.includes(item.notificationTrackerItemKey);

    const send = () => Api._postJson(path, { CompanyKey: day.companyKey, ...body });
    const outcome = await outcomeOf(send, {
      hasMessage: true,
      ...(once === undefined ? { isSetting: true } : { once }),
      async wasDone() {
        const { items } = await dispatch(askAfresh(endpoints.fetchNotificationTrackerItems, day));
        const named = items.filter(isChanged);
        const isDone = named.every((item) => item.confirmationStatus === status);
        // It may still be under way: whoever looks at the list can tell.
        return (named.length > 0 && isDone) || undefined;
      },
    });
    if (outcome.end === 'done') {
      dispatch(
        util.updateQueryData('fetchNotificationTrackerItems', day, ({ items }) => {
          for (const item of items.filter(isChanged)) item.confirmationStatus = status;
        }),
      );
    } else if (outcome.end === 'refused') {
      // Somebody else may have been quicker: the list is to say so.
      dispatch(endpoints.fetchNotificationTrackerItems.initiate(day, AFRESH));
    }
    return outcome;
  };
}
