import { getStaffDisplayName, type StaffDisplayFormat } from 'app/foundation/sharedTypes';
import { StaffLabel, type StaffLabelProps } from 'app/kit';
import type { StaffMember } from '../../data/listItem';

type StaffDisplayLabelProps = Pick<
  StaffLabelProps,
  'numberOfLines' | 'isWhole' | 'struck' | 'style'
> & {
  staff?: StaffMember;
  staffDisplayFormat: StaffDisplayFormat;
};

/** Names a staff member in the form that an organisation's quick link asks for. */
export function StaffDisplayLabel({ staff, staffDisplayFormat, ...props }: StaffDisplayLabelProps) {
  if (!staff) return null;
  const name = getStaffDisplayName(staff, staffDisplayFormat);
  return <StaffLabel {...props} staff={{ Abbreviation: name, Style: staff.Style }} />;
}
