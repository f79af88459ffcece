import type { ConflictReason } from 'app/conflicts/state';
import type {
  RequestAvailabilityTypes,
  RequestConfigurationTaskDateSelectionType,
  RequestNoteRequired,
  RequestStatusType,
  RequestType,
} from 'app/foundation/sharedTypes';
import type { ScheduleListItem, StaffMember, Task } from 'app/schedule/state';
import type {
  AddRequestNoteRequiredType,
  RequestConfigurationNecessityType,
} from './requestConfigurationTypes';

export type { StaffMember };

/** What a person can ask for, such as vacation, and what such a request has to say. */
export interface RequestTask {
  Task: Pick<Task, 'TaskKey' | 'Name' | 'Abbreviation'> & Partial<Task>;
  TimeDisplay?: string;
  TimesNecessityType: RequestConfigurationNecessityType;
  CreditNecessityType: RequestConfigurationNecessityType;
  AddRequestNoteRequiredType: AddRequestNoteRequiredType;
  RequestConfigurationTaskDateSelectionType: RequestConfigurationTaskDateSelectionType;
  /** "H:mm"; a marker stands for none. */
  TaskDefaultStartTime?: string;
  TaskDefaultEndTime?: string;
  ForceTimes?: boolean;
  IsApproverSelectionRequired?: boolean;
  /** Of whoever asks to be taken off such a shift. */
  RemoveRequestNoteRequiredType?: RequestNoteRequired;
  RequestWorkflowKey?: string;
  /** Of the company's own form that such a request needs. */
  RequestFormKey?: string;
  RequestFormName?: string;
}

export interface RequestApprover {
  approverUserKey: string;
  name: string;
}

/** One of the ways in which a request over several days may change the schedule. */
export interface RequestPreview {
  Description: string;
  /** Tells it from the others. */
  Hash: string;
  ScheduleTypeId: string;
  /** The shifts as they would be. */
  ScheduleEntries: readonly Pick<
    ScheduleListItem,
    'Task' | 'StartDateTimeLocal' | 'EndDateTimeLocal'
  >[];
  /** Another request to remove or to add a task stands in its way. */
  HasPendingRemovals?: boolean;
  HasPendingAdds?: boolean;
}

export interface RequestConfig {
  /** The person may send several days as single requests. */
  IsBundlingTypeToChoose?: boolean;
  IsWaitlistingEnabled?: boolean;
}

export interface RequestAvailabilityItem {
  Date: string;
  AvailabilityType: RequestAvailabilityTypes;
  ConflictReasons: readonly ConflictReason[];
}

/** A request in a list. */
export interface RequestListItem {
  RequestKey: string;
  /** Of the requests that were sent together and are decided together. */
  RequestBundleKey?: string | null;
  SubmittedTimestampLocal: string;
  StaffMember: StaffMember;
  Task: Task;
  Date: string;
  StartDateTimeLocal?: string | null;
  EndDateTimeLocal?: string | null;
  RequestType: RequestType;
  RequestStatus: RequestStatusType;
  IsPendingRejection?: boolean;
  IsReturnedToSubmitter?: boolean;
  HasNote?: boolean;
  IsCredit?: boolean;
  IsWaitlist?: boolean;
  IsConflict?: boolean;
}

/** Stands for all requests of a bundle. Its days are "YYYY-MM-DD". */
export type RequestBundleListItem = Pick<
  RequestListItem,
  | 'RequestKey'
  | 'RequestType'
  | 'RequestStatus'
  | 'StaffMember'
  | 'Task'
  | 'HasNote'
  | 'IsCredit'
  | 'IsReturnedToSubmitter'
  | 'IsPendingRejection'
> & { RequestBundleKey: string; DateRangeStart: string; DateRangeEnd: string };

/** A change to somebody's schedule that waits for a decision. */
export interface ChangeLogRequest {
  ChangeLogTicketKey: string;
  ScheduleDate: string;
  SubmittedTimestampLocal: string;
  StaffMember: StaffMember;
  IsEditable?: boolean;
  ExistingSchedule: readonly ChangeLogScheduleItem[];
  NewSchedule: readonly ChangeLogScheduleItem[];
  Notes: readonly { ChangeLogTicketKey: string; Note: string; CreatedByUserName: string }[];
  /** So many more can't be shown. */
  missingNotes?: number;
}

export interface ChangeLogScheduleItem {
  ScheduleDate: string;
  StartDateTimeLocal?: string | null;
  EndDateTimeLocal?: string | null;
  Task: Task;
  HasNote?: boolean;
  TaskShiftKey?: string | null;
  Notes?: string | null;
}

/** How much of something a person may still ask for. "n/a" where there is no maximum. */
export interface RequestLimit {
  RequestLimitKey: string;
  RequestLimitName: string;
  DateRange: string | null;
  RequestCountCurrent: number | string;
  RequestCountMax: number | string;
  RequestCountRemaining: number | string;
  RequestTotalCurrent: number | string;
  RequestTotalMax: number | string;
  RequestTotalRemaining: number | string;
}

export interface ScheduleView {
  scheduleViewKey: string;
  abbreviation: string;
}
