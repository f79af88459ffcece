import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { TaskDto } from 'app/schedule/state';

/** One assignment of a day that was changed, or that the day holds none any more. */
export interface ScheduleChangeEntry {
  key: string;
  date: string;
  taskKey?: string | null;
  startTime?: string | null;
  endTime?: string | null;
  displayName?: string | null;
  scheduleEntryNote?: string | null;
}

export interface ScheduleChangesNotificationEntries {
  /** Missing once the service has thrown it away. */
  snapshot?: {
    /** Of days, whatever its name says. */
    scheduleEntryCount?: number;
    firstEntryDate: string;
    lastEntryDate: string;
    numberAdditionalDaysAfterMaxToShow?: number;
  } | null;
  /** Null stands for what the service couldn't make. */
  items?: (ScheduleChangeEntry | null)[] | null;
  tasks?: Record<string, TaskDto> | null;
  calendarMonthsToKeep?: number | null;
}

interface SnapshotArgs {
  companyKey: string;
  staffMemberScheduleChangesSnapshotKey: string;
}

const scheduleChangesApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    notificationsGetSchedChangesNotification: build.query<
      ScheduleChangesNotificationEntries,
      SnapshotArgs
    >({
      query: ({ companyKey, staffMemberScheduleChangesSnapshotKey }) => ({
        url: '/notification/scheduleChangesNotificationEntries',
        params: {
          CompanyKey: companyKey,
          StaffMemberScheduleChangesSnapshotKey: staffMemberScheduleChangesSnapshotKey,
        },
      }),
      extraOptions: { expects: 'record', failureToldBy: 'caller' },
    }),
  }),
});

export const { useNotificationsGetSchedChangesNotificationQuery } = scheduleChangesApi;
