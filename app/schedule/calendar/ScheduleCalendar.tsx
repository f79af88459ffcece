import type { DozaraDate } from 'app/foundation/dates';
import type { SelectedCompany } from 'app/session/companies';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleViewType } from '../state/scheduleViews';

/** Which way the user swiped: right goes to the previous month. */
export enum SwipeDirection {
  None = 0,
  Right = 1,
  Left = 2,
}

export type ScheduleCalendarProps = {
  selectedCompany: SelectedCompany;
  viewType: ScheduleViewType;
  /** A day of the month to show. */
  highlightedDay: DozaraDate;
  scheduleEntries: readonly ScheduleListItem[];
  /**
   * Has every loaded day under its "YYYY-MM-DD", such as the `days` of the schedule data. Other days
   * are drawn as unknown, not as free. Without it all days count as loaded.
   */
  loadedDays?: { has: (dayKey: string) => boolean };
  /** The owner moves `highlightedDay` into that month. */
  onChangeMonth: (firstOfMonth: DozaraDate, direction: SwipeDirection) => void;
  onSelectDate: (day: DozaraDate) => void;
  isRefreshing?: boolean;
  isScheduleLoadingSkeletonEnabled?: boolean;
};

export declare function ScheduleCalendar(props: ScheduleCalendarProps): React.JSX.Element;
