import type { Asked } from '../calls/asked.ts';
import type { StaffMember } from '../hospital/staff.ts';
import { Refusal } from '../web/answer.ts';

export const requestableStaff = ({ rota, ownStaff, isApprover }: Asked): StaffMember[] =>
  isApprover ? rota.staff : ownStaff ? [ownStaff] : [];

export function staffOrRefuse(asker: Asked, key: string): StaffMember {
  const member = requestableStaff(asker).find(({ staffKey }) => staffKey === key);
  if (!member) throw new Refusal(403, { Message: 'You cannot make requests for this person.' });
  return member;
}
