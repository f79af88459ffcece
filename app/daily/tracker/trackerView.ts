import {
  canConfirmNotificationStatus,
  NotificationCenterItemConfirmationStatusAllType,
  type NotificationCenterItemConfirmationStatusType,
} from 'app/foundation/sharedTypes';
import {
  ColumnSortType,
  getNextSortType,
  getSortedItems,
  type Sorting,
  TrackerColumn,
} from './sorting';
import type { ItemKey, NotificationTrackerItem } from './types';

const { All } = NotificationCenterItemConfirmationStatusAllType;

type FilterType =
  NotificationCenterItemConfirmationStatusType | NotificationCenterItemConfirmationStatusAllType;

/** How somebody looks at the notices of a day, and which they have ticked. */
export interface TrackerView extends Sorting {
  filterType: FilterType;
  /** Which pass the filter. A row whose status is changed stays where it is. */
  visibleFilteredKeys: readonly ItemKey[];
  selectedKeys: readonly ItemKey[];
  isSelectedAll: boolean;
  /** When the service answered with the rows that this is about. */
  answeredAt?: number;
}

export const initialView: TrackerView = {
  sortColumn: TrackerColumn.MessageSent,
  sortType: ColumnSortType.Descending,
  filterType: All,
  visibleFilteredKeys: [],
  selectedKeys: [],
  isSelectedAll: false,
};

type Items = readonly NotificationTrackerItem[];

export type TrackerEvent =
  | { type: 'opened' }
  | { type: 'answered'; answeredAt?: number; items: Items }
  | { type: 'sorted'; column: TrackerColumn.MessageSent | TrackerColumn.Staff }
  | { type: 'filtered'; filterType: FilterType; items: Items }
  | { type: 'ticked'; key: ItemKey }
  | { type: 'tickedAll'; items: Items }
  /** These were sent again, or somebody has answered for them. */
  | { type: 'settled'; keys: readonly ItemKey[] };

const NOTHING_TICKED = { selectedKeys: [], isSelectedAll: false };

export function trackerReducer(view: TrackerView, event: TrackerEvent): TrackerView {
  switch (event.type) {
    case 'opened':
      // The rows are still the same, until the next answer.
      return { ...initialView, answeredAt: view.answeredAt };
    case 'answered': {
      const { answeredAt, items } = event;
      const visibleFilteredKeys = getFilterKeys(items, view.filterType);
      const next = { ...view, answeredAt, visibleFilteredKeys, isSelectedAll: false };
      const openKeys = new Set(getOpenKeys(next, items));
      // Whoever has only glanced at another app goes on ticking.
      return { ...next, selectedKeys: view.selectedKeys.filter((key) => openKeys.has(key)) };
    }
    case 'sorted':
      return { ...view, ...sortBy(view, event.column) };
    case 'filtered':
      return {
        ...view,
        ...NOTHING_TICKED,
        filterType: event.filterType,
        visibleFilteredKeys: getFilterKeys(event.items, event.filterType),
      };
    case 'ticked': {
      const others = view.selectedKeys.filter((key) => key !== event.key);
      const wasTicked = others.length < view.selectedKeys.length;
      return { ...view, selectedKeys: wasTicked ? others : [...others, event.key] };
    }
    case 'tickedAll': {
      if (view.isSelectedAll) return { ...view, ...NOTHING_TICKED };
      return { ...view, isSelectedAll: true, selectedKeys: getOpenKeys(view, event.items) };
    }
    case 'settled': {
      const selectedKeys = view.selectedKeys.filter((key) => !event.keys.includes(key));
      return {
        ...view,
        selectedKeys,
        isSelectedAll: view.isSelectedAll && selectedKeys.length > 0,
      };
    }
  }
}

function sortBy(view: TrackerView, column: TrackerColumn): Sorting {
  const isStaff = column === TrackerColumn.Staff;
  const first = isStaff ? ColumnSortType.Ascending : ColumnSortType.Descending;
  const isSame = view.sortColumn === column;
  return { sortColumn: column, sortType: isSame ? getNextSortType(view.sortType, isStaff) : first };
}

export const isFilterApplied = ({ filterType }: TrackerView) => filterType !== All;

const getFilterKeys = (items: Items, filterType: FilterType): ItemKey[] =>
  items.filter((item) => item.confirmationStatus === filterType).map(keyOf);

/** The rows, as they are sorted and filtered. */
export function getVisibleNotificationTrackerItems(view: TrackerView, items: Items) {
  const visible = new Set(view.visibleFilteredKeys);
  const shown = isFilterApplied(view) ? items.filter((item) => visible.has(keyOf(item))) : items;
  return getSortedItems(view, shown);
}

/** Of the rows that can be ticked. */
const getOpenKeys = (view: TrackerView, items: Items): ItemKey[] =>
  getVisibleNotificationTrackerItems(view, items)
    .filter((item) => canConfirmNotificationStatus(item.confirmationStatus))
    .map(keyOf);

const keyOf = (item: NotificationTrackerItem) => item.notificationTrackerItemKey;
