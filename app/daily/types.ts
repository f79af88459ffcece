import type { WithGaps } from 'app/foundation/records';
import type { Style, Task } from 'app/schedule/state';

type Text = string | null;

/** One kind of day that a company plans, such as its operating rooms or its clinic. */
export interface DailyConfiguration {
  DailyConfigurationKey: string;
  Name?: Text;
  /** What its day consists of, such as "Cases". */
  PluralTerm?: Text;
}

/** A step of "Previous" and "Next": a case, or a room that somebody has for the day with nothing booked in it. */
export type RelatedEncounter = {
  Date?: string;
  DailyConfigurationKey?: string;
  /** Whose it is: a link brings those of other companies into one's schedule. */
  CompanyKey?: string;
} & (
  | {
      EncounterKey: string;
      RoomAssignmentKey?: undefined;
      QuickLinkKey?: string;
      IsOrganizationQuickLink?: boolean;
    }
  | { RoomAssignmentKey: string; EncounterKey?: undefined }
);

export interface Room extends Task {
  LocationAbbreviation?: Text;
  PhoneNumber?: Text;
  Floor?: Text;
  RoomNumber?: Text;
}

export interface EncounterRole {
  EncounterRoleKey: string;
  Order: number;
  Icon?: Text;
  Abbreviation?: Text;
}

export interface EncounterStaffMember {
  StaffMemberKey: string;
  FirstName: string;
  LastName: string;
  Abbreviation: string;
  Style?: Style;
  /** Works here, but isn't planned here. */
  IsNonStaff?: boolean;
}

export interface EncounterAssignment {
  EncounterRoleKey: string;
  IsPublished?: boolean;
  EncounterStaffMember?: EncounterStaffMember | null;
}

export interface EncounterField {
  Name: string;
  Value?: Text;
  /** Patient data. */
  IsPhi?: boolean;
  EncounterFieldTypeKey?: number;
}

export interface EncounterDetails {
  EncounterKey: string;
  Date: string;
  StartTimeLocal?: Text;
  EndTimeLocal?: Text;
  Room: Room;
  Roles: Record<string, EncounterRole | undefined>;
  Assignments: WithGaps<EncounterAssignment>;
  Fields: WithGaps<EncounterField>;
  ShowContactDetails?: boolean;
}

export interface DefaultRoomAssignment {
  Date: string;
  Room: Room;
  PluralTerm?: Text;
}

interface CompatibilityClause {
  Label?: Text;
  Value?: Text;
}

export interface StaffCompatibilityRule {
  StaffCompatibilityRuleKey: string;
  StaffCompatibilityType?: number;
  WhenClause: CompatibilityClause;
  AndClause?: CompatibilityClause | null;
  Notes?: Text;
}

export interface EncounterStaffMemberDetails {
  Abbreviation?: Text;
  Address?: Text;
  Notes?: Text;
  PhoneNumbers: ({ Type?: string | number | null; Number?: Text } | null)[];
  ShowStaffCompatibilityRules?: boolean;
  CompatibilityRules?: (StaffCompatibilityRule | null)[] | null;
}

export interface DailyCase {
  CompanyKey: string;
  DailyCaseKey: string;
  Cancelled?: boolean;
  IsStruck?: boolean;
  Date: string;
  Task?: Task | null;
  StartDateTimeLocal?: Text;
  EndDateTimeLocal?: Text;
  TimeDisplayFormat?: Text;
  /** Without one, there is no such row. */
  DirectProviderStaffLabel?: Text;
  DirectProviders?: (EncounterStaffMember | null)[] | null;
  SupervisorStaffLabel?: Text;
  Supervisors?: (EncounterStaffMember | null)[] | null;
  Fields?: (DailyCaseField | null)[] | null;
}

export interface DailyCaseField {
  Label: string;
  Value?: Text;
  IsPhoneNumber?: boolean;
  /** Patient data. */
  IsPhi?: boolean;
}

export interface DailyCaseSurgeon {
  SurgeonName?: Text;
  FullAddress?: Text;
  Notes?: Text;
  PhoneNumbers?: ({ PhoneNumberLabel: string; PhoneNumber?: Text } | null)[] | null;
  AssignmentRules?:
    | ({ StaffMemberName?: Text; PreferenceLevel?: string | number | null; Note?: Text } | null)[]
    | null;
}
