import type {
  RequestStatusType,
  RequestType,
  StaffDisplayFormat,
  TimeDisplayFormatType,
} from 'app/foundation/sharedTypes';
import type { ScheduleView, StaffMember, Task } from './types';

export interface RequestPhoneNumber {
  /** Such as "Mobile". */
  Type: string;
  Number: string;
  /** Takes the place of calls and texts. */
  LinkOverride?: string | null;
  IsBaseNumber?: boolean;
}

interface WithContactInstructions {
  ContactInstructions?: string | null;
}

/** One request, with what the service lets this person do with it. */
export interface RequestDetailsData {
  RequestKey: string;
  RequestStatus: RequestStatusType;
  RequestStatusDescription?: string;
  RequestType: RequestType;
  IsPendingRejection?: boolean;
  IsShowMultiStepWorkflowMessage?: boolean;
  /** Of the change ticket that it is decided with. */
  ChangeLogTicketKey?: string | null;
  ChangeLogTicketKeyBase36?: string | null;
  /** May hold "<br>" and nothing else of HTML. */
  Note?: string | null;
  StatCredit?: string | null;

  Date: string;
  StartDateTimeLocal?: string | null;
  EndDateTimeLocal?: string | null;
  TimeDisplayFormat?: TimeDisplayFormatType;
  Task: Task & WithContactInstructions & { Extension?: string | null };
  StaffMember: StaffMember &
    WithContactInstructions & { PhoneNumbers?: readonly RequestPhoneNumber[] | null };
  StaffMemberPhoneNumbers?: readonly RequestPhoneNumber[] | null;
  StaffContactInstructions?: string | null;
  /** HTML */
  TaskContactInstructions?: string | null;
  StaffDisplayFormat?: StaffDisplayFormat;
  IsStruck?: boolean;
  /** Absent counts as true. */
  IsCredit?: boolean;
  IsPagerNumberPageable?: boolean;
  ScheduleViews?: readonly ScheduleView[] | null;

  IsTaskShiftActive?: boolean;
  IsUserRequestApprover?: boolean;
  CurrentUserCanViewScheduleViews?: boolean;
  CurrentUserCanApproveOrRejectRequest?: boolean;
  CurrentUserCanApproveAndNotifyRequest?: boolean;
  CurrentUserCanUndoRequest?: boolean;
  CurrentUserCanAddNotes?: boolean;
  CurrentUserCantApproveOrRejectRequestReason?: string | null;
}
