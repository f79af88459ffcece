import type { Style } from '../hospital/colours.ts';
import type { StaffMember } from '../hospital/staff.ts';

/** Older calls answer with names that begin with a capital letter, newer ones with a small one. */
export const pascalCase = (record: object) =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name.slice(0, 1).toUpperCase() + name.slice(1),
      value,
    ]),
  );

export const olderStaffMember = (member: StaffMember) => ({
  StaffMemberKey: member.staffKey,
  FirstName: member.firstName,
  LastName: member.lastName,
  Abbreviation: member.abbreviation,
  IsOpenShift: member.isOpenShift,
  Style: olderStyle(member.style),
});

export const olderStyle = ({ foreground, background }: Style) => ({
  ColorForegroundHex: foreground,
  ColorBackgroundHex: background,
});
