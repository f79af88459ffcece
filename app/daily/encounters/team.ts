import { AppConstants } from 'app/foundation/sharedTypes';
import type {
  EncounterAssignment,
  EncounterDetails,
  EncounterRole,
  EncounterStaffMember,
} from '../types';

export interface TeamMember {
  role?: EncounterRole;
  isPublished: boolean;
  staff?: EncounterStaffMember;
  /** Whose phone numbers may be looked up. */
  contact?: EncounterStaffMember;
}

/** Who works in a case, in the order of their roles. */
export function teamOf({
  Assignments,
  Roles,
  ShowContactDetails,
}: Pick<EncounterDetails, 'Assignments' | 'Roles' | 'ShowContactDetails'>): TeamMember[] {
  const orderOf = ({ EncounterRoleKey, EncounterStaffMember: staff }: EncounterAssignment) => [
    Roles[EncounterRoleKey]?.Order,
    staff?.LastName,
    staff?.FirstName,
  ];
  return [...Assignments]
    .sort((a, b) => compareAll(orderOf(a), orderOf(b)))
    .map(({ EncounterRoleKey, IsPublished = false, EncounterStaffMember }) => {
      const staff = EncounterStaffMember ?? undefined;
      return {
        role: Roles[EncounterRoleKey],
        isPublished: IsPublished,
        staff,
        contact: ShowContactDetails && isKnown(staff) ? staff : undefined,
      };
    });
}

const isKnown = (staff?: EncounterStaffMember) =>
  Boolean(staff?.StaffMemberKey) && staff?.StaffMemberKey !== AppConstants.EmptyGuid;

type Value = string | number | null | undefined;

function compareAll(a: readonly Value[], b: readonly Value[]): number {
  const place = a.findIndex((value, index) => compare(value, b[index]) !== 0);
  return compare(a[place], b[place]);
}

/** What is missing comes last. */
function compare(a: Value, b: Value): number {
  if (a === b) return 0;
  if (a === null || a === undefined) return 1;
  if (b === null || b === undefined) return -1;
  return a < b ? -1 : 1;
}
