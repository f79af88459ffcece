import type { OfCompany } from 'app/session/companies';
import type { ScheduleViewType } from '../state/scheduleViews';
import type { EntryScheduleView } from './listItem';

/** Wall-clock texts, as `toNonZonedString` writes them. */
export interface OfDates {
  startDate: string;
  endDate: string;
}

/** The days that a list of entries is to hold. */
interface OfDays extends OfDates {
  /** Not sent: keeps this call apart from others with the same arguments. */
  callId?: number;
}

export interface FetchScheduleArgs extends OfCompany, OfDays {
  scheduleListMode: string;
  includeDefaultRoomAssignments?: boolean;
}

export interface ScheduleViewScheduleArgs extends OfCompany, OfDays {
  scheduleViewKey?: string;
  scheduleListMode: ScheduleViewType;
}

/** The company is known by its header alone. */
export interface QuickLinkArgs extends OfDays {
  linkKey: string;
  scheduleListMode: string;
  timeZoneId?: string;
  isOrganizationQuickLink?: boolean;
}

export type SwapEntriesArgs = OfCompany & OfDays;

export interface ScheduleEntryArgs extends OfCompany {
  scheduleEntryKey?: string;
  taskKey?: string;
  staffMemberKey?: string;
  date?: string;
  isViewFromQuickLink?: boolean;
  linkKey?: string;
  isOrganizationQuickLink?: boolean;
  parentTaskKey?: string;
  parentStaffMemberKey?: string;
  timeZoneId?: string;
}

export interface SchedulePeriodDto {
  key: string;
  startDate: string;
  endDate: string;
}

export interface ScheduleViewsAnswer {
  scheduleViews?: (EntryScheduleView | null)[];
  viewType?: ScheduleViewType;
}

export interface QuickLinkDto {
  name: string;
  linkKey: string;
  scheduleViewType?: ScheduleViewType;
  isOrganizationQuickLink?: boolean;
  supportedViewTypes?: ScheduleViewType[];
  isTaskDisplaysFromDefaultOnlyEnabled?: boolean;
  scheduleKey?: string;
}

export interface StandardViewDto {
  key: string;
  name: string;
  isWebView?: boolean;
  scheduleKey?: string;
}

interface LinkCollectionDto {
  name: string;
  linkCollectionSectionKey: string;
  links: (QuickLinkDto | null)[];
}

export interface ScheduleViewsByUserAnswer {
  standardViews?: (StandardViewDto | null)[];
  links?: { data?: (LinkCollectionDto | null)[] };
  nurseViews?: ((EntryScheduleView & { scheduleKey?: string }) | null)[];
}

/** Answered in PascalCase, unlike its neighbours. */
export interface QuickLinkCollection {
  Name: string;
  LinkCollectionSectionKey: string;
  Links: (CollectedLink | null)[];
}

export interface CollectedLink {
  Label: string;
  LinkKey: string;
  PublicUrl?: string;
  ScheduleViewType?: ScheduleViewType;
  HasMultipleTimeZones?: boolean;
  IsOrganizationQuickLink?: boolean;
  SupportedViewTypes?: ScheduleViewType[];
  ScheduleKey?: string;
}

export interface QuickLinkCollectionAnswer {
  Data?: (QuickLinkCollection | null)[];
  IsExpandedMobileLinkCollectionNavigation?: boolean;
}

/** Without its fields it's one that can't be shown. */
export interface LocationDto {
  locationKey?: string;
  name?: string;
}

export interface StaffAndTask {
  staffKey: string;
  taskKey: string;
}
