import {
  projectListItem,
  type ScheduleListItem,
  type ScheduleListItemType,
  type StaffMember,
} from 'app/schedule/state';
import type { Company } from 'app/session/companies';
import { nameless } from '../../days/projectTwoWaySwaps';
import type { SwapOfferScheduleList } from '../availableShiftsApi';

export type OfferedShift = ScheduleListItem & { ScheduleKey: string; StaffMember: StaffMember };

/** One that names a task or a person which the answer lacks shows all the same, without that name. */
export function projectOffers(
  { items, staff, tasks }: SwapOfferScheduleList,
  company: Company,
  itemType: ScheduleListItemType,
): OfferedShift[] {
  const staffByKey = { ...staff };
  const tasksByKey = { ...tasks };
  for (const { taskKey, staffKey, newStaffKey = '' } of items) {
    tasksByKey[taskKey] ??= { taskKey, name: '', abbreviation: '' };
    staffByKey[staffKey] ??= nameless(staffKey);
    staffByKey[newStaffKey] ??= nameless(newStaffKey);
  }
  return items.map(
    (item) =>
      projectListItem({ ...item, itemType }, company, staffByKey, tasksByKey) as OfferedShift,
  );
}
