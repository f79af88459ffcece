import type { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import type { DetailPhoneNumber, ScheduleEntryDetail } from 'app/schedule/state';

/** What a request has in common with the entry of a schedule that it would become. */
type EntryFields = Pick<
  ScheduleEntryDetail,
  | 'Date'
  | 'StartDateTimeLocal'
  | 'EndDateTimeLocal'
  | 'Task'
  | 'StaffDisplayFormat'
  | 'IsStruck'
  | 'IsCredit'
  | 'IsPagerNumberPageable'
  | 'ScheduleViews'
  | 'CurrentUserCanViewScheduleViews'
> &
  Partial<
    Pick<
      ScheduleEntryDetail,
      'TimeDisplayFormat' | 'StaffContactInstructions' | 'TaskContactInstructions'
    >
  >;

/** One request, with what the service lets this person do with it. */
export interface RequestDetailsData extends EntryFields {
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

  StaffMember: Omit<ScheduleEntryDetail['StaffMember'], 'PhoneNumbers'> & {
    PhoneNumbers?: DetailPhoneNumber[] | null;
  };
  StaffMemberPhoneNumbers?: DetailPhoneNumber[] | null;

  IsTaskShiftActive?: boolean;
  IsUserRequestApprover?: boolean;
  CurrentUserCanApproveOrRejectRequest?: boolean;
  CurrentUserCanApproveAndNotifyRequest?: boolean;
  CurrentUserCanUndoRequest?: boolean;
  CurrentUserCanAddNotes?: boolean;
  CurrentUserCantApproveOrRejectRequestReason?: string | null;
}
