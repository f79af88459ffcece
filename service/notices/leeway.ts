import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

const notice: Leeway = {
  instants: 'dateCreatedUtc dateModifiedUtc',
  times: 'dateCreatedLocal',
  ifAny: 'subtitle body requestKey requestBundleKey returnedRequestNote confirmationStatus',
  newcomer: {
    notificationCenterItemKey: 99_999,
    notificationCenterItemType: 30,
    title: 'Canteen closed',
    subtitle: 'Until Monday',
  },
};

const change: Leeway = {
  days: 'date',
  times: 'startTime endTime',
  ifAny: 'taskKey startTime endTime displayName scheduleEntryNote',
};

export const noticeLeeways: Leeways = {
  'GET notification/list': { inside: { items: notice } },
  'GET notification': {
    instants: 'DateCreatedUtc DateModifiedUtc',
    times: 'DateCreatedLocal',
    ifAny: 'Subtitle Body RequestKey RequestBundleKey ReturnedRequestNote ConfirmationStatus',
    spare: 'CompanyName',
  },
  'GET notification/scheduleChangesNotificationEntries': {
    ifAny: 'snapshot items',
    spare: 'calendarMonthsToKeep',
    inside: {
      snapshot: {
        days: 'firstEntryDate lastEntryDate',
        ifAny: 'scheduleEntryCount numberAdditionalDaysAfterMaxToShow',
      },
      items: change,
    },
  },
  'GET notification/userPreferences': {
    newcomer: { NotificationCenterItemType: 99, DisplayName: 'Parking' },
  },
  'POST notification/userPreference': unread,
  'POST notification/read': unread,
};
