import type { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import type { StaffByKey, TasksByKey } from 'app/schedule/state';

/** What waits for the person's decision, as the service answers. */
export interface ActionNeededAnswer {
  /** In both lists, null stands for a record that the service couldn't make. */
  items?: readonly (RequestDto | null)[] | null;
  changeLogs?: readonly (ChangeLogDto | null)[] | null;
  staff?: StaffByKey | null;
  tasks?: TasksByKey | null;
}

export interface RequestDto {
  requestKey: string;
  requestBundleKey?: string | null;
  submittedTimestampLocal: string;
  staffKey: string;
  taskKey: string;
  date: string;
  startDateTimeLocalDisplay?: string | null;
  endDateTimeLocalDisplay?: string | null;
  displayName?: string | null;
  requestType: RequestType;
  requestStatus: RequestStatusType;
  isPendingRejection?: boolean;
  hasNote?: boolean;
  isCredit?: boolean;
  isWaitlist?: boolean;
  isConflict?: boolean;
  isReturnedToSubmitter?: boolean;
}

export interface ChangeLogDto {
  changeLogTicketKey: string;
  scheduleDate: string;
  submittedTimestampLocal: string;
  staffKey: string;
  isEditable?: boolean;
  existingSchedule?: readonly ChangeLogScheduleDto[] | null;
  newSchedule?: readonly ChangeLogScheduleDto[] | null;
  notes?:
    | readonly ({ changeLogTicketKey: string; note: string; createdByUserName: string } | null)[]
    | null;
}

export interface ChangeLogScheduleDto {
  scheduleDate: string;
  scheduleStartTimeDisplay?: string | null;
  scheduleEndTimeDisplay?: string | null;
  taskKey: string;
  displayName?: string | null;
  hasNote?: boolean;
  taskShiftKey?: string | null;
  notes?: string | null;
}
