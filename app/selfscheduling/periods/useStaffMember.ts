import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getLinkedStaffMember } from 'app/session/users';

/** Whose periods are asked for. */
export function useStaffMember() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const staffMemberKey = useAppSelector(getLinkedStaffMember)?.StaffMemberKey;
  return { companyKey, staffMemberKey };
}
