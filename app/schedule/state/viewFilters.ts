import { pick } from 'es-toolkit/object';

const NAMES = [
  'IsEmpty',
  'LocationKeys',
  'LocationTagKeys',
  'HasFilteredLocations',
  'TaskKeys',
  'TaskTagKeys',
  'TaskGroupKeys',
  'HasFilteredTasks',
  'StaffMemberKeys',
  'StaffMemberTagKeys',
  'StaffMemberGroupKeys',
  'HasFilteredStaffMembers',
  'ScheduleViewKeys',
  'HasFilteredScheduleViews',
  'IsUseStaffAndLogic',
  'IsUseTaskAndLogic',
] as const;

type FilterName = `ScheduleViewFilterOptions.${(typeof NAMES)[number]}`;

/** What targets are counted over; the service knows the filters by the same names. */
export type ViewFilters = Partial<Record<FilterName, string | boolean | string[]>>;

const filterNames = NAMES.map((name): FilterName => `ScheduleViewFilterOptions.${name}`);

export const pickViewFilters = (args: ViewFilters): ViewFilters => pick(args, filterNames);
