import type { TimeClockTabAccessType } from 'app/foundation/sharedTypes';
import type { SecurityInfo } from 'app/session/auth';

export interface CurrentUser {
  UserKey: string;
  /** Works for the makers of the service: may enter every company. */
  IsDozaraAdmin: boolean;
  FirstName: string;
  LastName: string;
  CreationDateUtc: string;
}

/** A role that a person works in within one company. */
export interface UserProfile {
  UserProfileKey: string;
  Name: string;
  CompanyKey: string;
  TimeClockTabAccessTypeKey: TimeClockTabAccessType;
}

/** The person's own entry among the staff of a company. */
export interface LinkedStaffMember {
  StaffMemberKey: string;
  FirstName?: string;
  LastName?: string;
  Abbreviation?: string;
  Style?: { ColorForegroundHex?: string; ColorBackgroundHex?: string };
}

type UserInfo = CurrentUser & SecurityInfo;

/** As the service sends it: who signed in, and how they have to prove it again. */
export type MobileUserInfo = { [Field in keyof UserInfo as Uncapitalize<Field>]: UserInfo[Field] };
