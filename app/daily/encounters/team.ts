import { AppConstants } from 'app/foundation/sharedTypes';
import { type Comparable, compare } from '../compare';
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
  return [...Assignments.items]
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

function compareAll(a: readonly Comparable[], b: readonly Comparable[]): number {
  const place = a.findIndex((value, index) => compare(value, b[index]) !== 0);
  return compare(a[place], b[place]);
}
