import { getStaffDisplayName as nameOf, StaffDisplayFormat } from 'app/foundation/sharedTypes';
import { FontAwesome5ProIconNames } from 'app/kit';
import { type Comparable, compare } from '../compare';
import type { NotificationTrackerItem } from './types';

export enum TrackerColumn {
  MessageSent = 0,
  Status = 1,
  Staff = 2,
}

export enum ColumnSortType {
  None = 0,
  Default = 1,
  Ascending = 2,
  Descending = 3,
}

export interface Sorting {
  sortColumn: TrackerColumn;
  sortType: ColumnSortType;
}

const { Default, Ascending, Descending } = ColumnSortType;

/** What another press on a column's name brings. */
export function getNextSortType(sortType: ColumnSortType, hasDefault: boolean): ColumnSortType {
  if (sortType === Default) return Ascending;
  if (sortType === Ascending) return Descending;
  return hasDefault ? Default : Ascending;
}

/** Of a column by which the rows aren't sorted, it's the usual one. */
export const getSortType = ({ sortColumn, sortType }: Sorting, column: TrackerColumn) =>
  sortColumn === column ? sortType : Default;

const { SortUp, SortDown, SortDefault } = FontAwesome5ProIconNames;

export function getSortIconName(sortType: ColumnSortType) {
  if (sortType === Ascending) return SortUp;
  return sortType === Descending ? SortDown : SortDefault;
}

export const getStaffDisplayName = ({ staffMember }: NotificationTrackerItem) =>
  nameOf(staffMember, StaffDisplayFormat.Abbreviation);

type Read = (item: NotificationTrackerItem) => Comparable;

const dateSent: Read = (item) => item.dateSent;
const staffOrder: Read = (item) => item.staffMember.Order;
const staffName: Read = (item) => getStaffDisplayName(item).toLowerCase();

/** Among equals the second value decides, always upwards. */
export function getSortedItems(
  { sortColumn, sortType }: Sorting,
  items: readonly NotificationTrackerItem[],
): NotificationTrackerItem[] {
  const direction = sortType === Descending ? -1 : 1;
  const sortBy = (first: Read, second: Read) =>
    [...items].sort(
      (one, other) =>
        direction * compare(first(one), first(other)) || compare(second(one), second(other)),
    );
  switch (sortColumn) {
    case TrackerColumn.MessageSent:
      return sortBy(dateSent, staffOrder);
    case TrackerColumn.Staff:
      return sortBy(sortType === Default ? staffOrder : staffName, dateSent);
    case TrackerColumn.Status:
      return [...items];
  }
}
