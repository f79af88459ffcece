import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { ScheduleListItem, StaffMember } from '../data/listItem';

/** As the service answers it; the feature that asks knows the fields. */
type Answer = Record<string, unknown>;

export interface QuickLinkTimeZone {
  Id: string;
  Abbreviation: string;
  DisplayName: string;
}

/** Days of one schedule view that its staff fill themselves, while it is open. */
export interface SelfSchedulingPeriod {
  key: string;
  scheduleViewKey: string;
  scheduleViewAbbreviation: string;
  /** Both days count. */
  startDate: string;
  endDate: string;
  /** When it opens, and when it closes. */
  releaseDateTime: string;
  lockDateTime: string;
  isOpen: boolean;
}

/** Its key alone may also be that of a colleague who shares it, or of another day. */
export interface RemovedEntry extends Pick<ScheduleListItem, 'ScheduleKey' | 'Date'> {
  StaffMember: Pick<StaffMember, 'StaffMemberKey'>;
}

export interface ScheduleAppState {
  scheduleList: Answer | null;
  fetchScheduleListState: PromiseStateType;
  fetchScheduleListRequestId: number;
  quickLinkTimeZones: QuickLinkTimeZone[];
  fetchQuickLinkTimeZonesState: PromiseStateType;
  fetchQuickLinkTimeZonesRequestId: number;
  selectedTimeZone: QuickLinkTimeZone | null;
  newApiShowScheduleSearch: boolean;
  selfSchedulingPeriods: SelfSchedulingPeriod[];
  /** Open periods whose reminder was closed. */
  dismissedOpenSchedulingPeriodKeys: ReadonlySet<string>;
  /** Hidden from lists while its removal is under way. */
  scheduleEntryToRemove?: RemovedEntry;
}

export const initialScheduleAppState: ScheduleAppState = {
  scheduleList: null,
  fetchScheduleListState: PromiseStateType.Inactive,
  fetchScheduleListRequestId: 0,
  quickLinkTimeZones: [],
  fetchQuickLinkTimeZonesState: PromiseStateType.Inactive,
  fetchQuickLinkTimeZonesRequestId: 0,
  selectedTimeZone: null,
  newApiShowScheduleSearch: false,
  selfSchedulingPeriods: [],
  dismissedOpenSchedulingPeriodKeys: new Set(),
};
