import type {
  StaffDisplayFormat,
  SwapMarketSwapType,
  SwapMarketType,
  TimeDisplayFormatType,
} from 'app/foundation/sharedTypes';
import type { AvailableShiftPriorityDto, StyleDto } from './answers';
import type { AvailableShiftPriority, EntryScheduleView, Style } from './listItem';

/** What the service names alike, but for the first letter. */
interface CommonFields {
  StartDateTimeLocal?: string;
  EndDateTimeLocal?: string;
  SwapMarketItemKey?: string;
  SwapMarketItemRequestKey?: string;
  ScheduleKey?: string;
  StaffMemberUserKey?: string;
  StaffMemberUserName?: string;
  HasPendingRemovalRequest?: boolean;
  IsStruck?: boolean;
  IsCredit?: boolean;
  IsRemovalApprovalEnabled?: boolean;
  IsPagerNumberPageable?: boolean;

  /** Who the staff member is in other messaging apps. */
  TigerTextRoleId?: string;
  TigerTextOrganizationKey?: string;
  VoalteUsername?: string;
  ZaririRecipientKey?: string;

  /** What the person signed in may do with this entry. */
  CurrentUserIsMultipleSwapMarketSplitItems?: boolean;
  CurrentUserIsAllowedToSwap?: boolean;
  CurrentUserCanSendToSwapMarket?: boolean;
  CurrentUserCanSplitShift?: boolean;
  CurrentUserHasPendingApplication?: boolean;
  CurrentUserIsAllowedToRemoveShift?: boolean;
  CurrentUserIsStaffMember?: boolean;
  CurrentUserIsAllowedToRequestRemoveEntry?: boolean;
  CurrentUserCanMessageStaff?: boolean;
  CurrentUserCanTigerTextStaff?: boolean;
  CurrentUserCanSendVoalteToStaff?: boolean;
  CurrentUserCanSendZaririToStaff?: boolean;
  CurrentUserCanManageTimePunches?: boolean;
  CurrentUserCanEditTimePunches?: boolean;
  CurrentUserCanViewScheduleViews?: boolean;

  IsScheduleEntryPayrollLocked?: boolean;
  Date: string;
  IsTimePunchAttestationEnabled?: boolean;
  ScheduleViews?: EntryScheduleView[];
  SwapMarketTypeKey?: SwapMarketType;
  TwoWaySwapMarketTypeKey?: SwapMarketType;
  SwapMarketSwapType?: SwapMarketSwapType;
}

export interface DetailPhoneNumber {
  /** The kind's name, absent for a kind that the app doesn't know. */
  Type?: string;
  Number: string;
  LinkOverride?: string;
  IsBaseNumber?: boolean;
}

interface DetailTask {
  TaskKey: string;
  Name: string;
  Abbreviation: string;
  ShowStartTime?: boolean;
  ShowEndTime?: boolean;
  ContactInstructions?: string;
  Extension?: string;
  Style: Style;
}

interface DetailStaffMember {
  StaffMemberKey: string;
  ContactInstructions?: string;
  PhoneNumbers: DetailPhoneNumber[];
  FirstName: string;
  LastName: string;
  Abbreviation: string;
  Style: Style;
  Order?: number;
}

export interface EntryTag {
  TagKey: string;
  Label: string;
  Category?: string;
  Style?: Style;
}

/** One entry of a schedule with all that its own screen, and whatever opens from there, needs. */
export interface ScheduleEntryDetail extends CommonFields {
  Note?: string;
  StaffMemberPhoneNumbers: DetailPhoneNumber[];
  TaskContactInstructions?: string;
  StaffContactInstructions?: string;
  TimeDisplayFormat: TimeDisplayFormatType;
  StaffDisplayFormat?: StaffDisplayFormat;
  Tags: EntryTag[];
  Task: DetailTask;
  StaffMember: DetailStaffMember;
  AvailableShiftPriority: AvailableShiftPriority;
}

type Uncapitalized<Fields> = {
  [Field in keyof Fields as Field extends string ? Uncapitalize<Field> : never]: Fields[Field];
};

export interface ScheduleEntryDetailDto extends Uncapitalized<CommonFields> {
  scheduleNote?: string;
  timeDisplayFormat?: number | null;
  staffDisplayFormat?: number | null;
  tags?: { tagKey: string; label: string; category?: string; style?: StyleDto }[] | null;
  task: Uncapitalized<Omit<DetailTask, 'Style'>> & { style: StyleDto };
  staffMember: Uncapitalized<Omit<DetailStaffMember, 'Style' | 'PhoneNumbers'>> & {
    style: StyleDto;
    phoneNumbers?:
      | { type: number; phoneNumber: string; linkOverride?: string; isBaseNumber?: boolean }[]
      | null;
  };
  availableShiftPriority?: AvailableShiftPriorityDto | null;
}
