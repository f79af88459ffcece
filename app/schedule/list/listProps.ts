import type { CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import type { StaffDisplayFormat } from 'app/foundation/sharedTypes';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleContent } from '../data/scheduleData';
import type { ScheduleDateUpdateSource } from '../state/context';
import type { ScheduleViewType } from '../state/scheduleViews';

export interface ScheduleEntryListProps {
  /** As the data hook gives it. The list draws all its cases: loading, failed with Retry, filled. */
  content: ScheduleContent;
  /** What passes the search and the filters, in order. */
  scheduleEntries: readonly ScheduleListItem[];
  /** The first and the last day to show, both included. */
  startDay: DozaraDate;
  endDay: DozaraDate;
  /**
   * The list scrolls to it by itself, except when `scheduleDateUpdateSource` is `ListView`. While the
   * user scrolls, it selects the day at the top in the store.
   */
  selectedDay: DozaraDate;
  scheduleDateUpdateSource?: ScheduleDateUpdateSource;
  selectedCompany: CompanyDateConventions;
  viewType: ScheduleViewType;
  searchText?: string;
  onPressScheduleEntry: (entry: ScheduleListItem) => void;
  /** Of an organisation's quick link. */
  staffDisplayFormat?: StaffDisplayFormat;
  isOrganizationQuickLink?: boolean;
  isHideNoCreditEnabled?: boolean;
}

export type FilledListProps = ScheduleEntryListProps & {
  content: Extract<ScheduleContent, { status: 'filled' }>;
};
