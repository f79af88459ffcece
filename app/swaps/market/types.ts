import type {
  SwapMarketItemRequestStatusType,
  SwapMarketItemStatusType,
  SwapMarketSwapType,
  SwapMarketType,
  TimeDisplayFormatType,
} from 'app/foundation/sharedTypes';
import type { EntryScheduleView, StaffMember, Task } from 'app/schedule/state';

/** A shift on offer to everybody, as lists show it. */
export interface SwapMarketListItem {
  SwapMarketItemKey: string;
  /** The day it belongs to, begins with "YYYY-MM-DD". */
  Date: string;
  /** Wall-clock texts without a zone. */
  StartDateTimeLocal?: string;
  EndDateTimeLocal?: string;
  Task: Task;
  /** Who posted it, if the service names them. */
  StaffMember?: StaffMember;
  SwapMarketSwapType?: SwapMarketSwapType | null;
  SwapMarketItemStatus?: SwapMarketItemStatusType;
  /** Somebody was chosen, and an administrator has to agree. */
  IsPendingApproval?: boolean;
  /** What became of this person's own application. */
  CurrentUserRequestItemStatus?: SwapMarketItemRequestStatusType | null;
  HasNote?: boolean;
  IsTagged?: boolean;
}

interface SwapMarketNote {
  SubmittedUserFirstName: string;
  SubmittedUserLastName: string;
  Note: string;
}

/** What the service allows this person to do with a posted shift. */
export interface SwapMarketRights {
  ShouldDisplaySelectStaff?: boolean;
  /** They posted it. */
  CurrentUserIsStaffMember?: boolean;
  HasSwapOffers?: boolean;
  CurrentUserIsAllowedToApplyForShift?: boolean;
  CurrentUserHasPendingApplication?: boolean;
  CurrentUserCanRemoveFromMarket?: boolean;
}

export interface MarketTag {
  Category?: string;
  Label: string;
  Style?: object;
}

/** A posted shift with all that its own screen shows. */
export interface SwapMarketItemDetail extends SwapMarketListItem, SwapMarketRights {
  ScheduleKey?: string;
  TimeDisplayFormat?: TimeDisplayFormatType;
  IsStruck?: boolean;
  IsCredit?: boolean;
  Credit?: number;
  Task: Task & { ContactInstructions?: string | null; Extension?: string | null };
  /** Who has the shift now. */
  StaffMember?: StaffMember & {
    ContactInstructions?: string | null;
    PhoneNumbers?: ({ Type: string; Number: string } | null)[] | null;
  };
  /** Who had it before it was taken. */
  OriginalStaffMember?: StaffMember | null;
  /** Who is to get it once an administrator agrees. */
  PendingStaffMember?: StaffMember | null;
  ScheduleViews: EntryScheduleView[];
  SwapMarketType?: SwapMarketType;
  Notes?: (SwapMarketNote | null)[] | null;
  ScheduleNote?: string | null;
  Tags?: (MarketTag | null)[] | null;
  /** Of this person's application that still waits. */
  ExistingRequestKey?: string | null;
  /** For the one who was chosen. */
  RequiresAdminApproval?: boolean;
  /** For this person, should they apply. */
  IsApplyForShiftRequireAdminApproval?: boolean;
  IsSwapMarketItemRemoved?: boolean;
  /** How many equal shifts stand behind this one. */
  ConsolidatedCount?: number | null;
}

/** Somebody who wants a posted shift. */
export interface SwapMarketStaffMemberRequest {
  SwapMarketItemRequestKey: string;
  StaffMember: StaffMember;
  Notes?: Pick<SwapMarketNote, 'Note'>[] | null;
  RequiresAdminApproval?: boolean;
  CurrentUserCanSelectStaff?: boolean;
}
