export enum StaffDisplayFormat {
  Default = 0,
  Abbreviation = 1,
  LastName = 2,
  FullName = 3,
  LastNameFirstNameComma = 4,
  FirstNameLastNameSpace = 5,
  LastNameAbbrComma = 6,
  LastNameAbbreviationParens = 7,
  LastCommaFirstAbbrParens = 8,
  FirstNameLastNameAbbreviation = 9,
}

export interface FullName {
  FirstName?: string | null;
  LastName?: string | null;
}

type StaffNames = FullName & { Abbreviation?: string | null; IsOpenShift?: boolean };

type Name = string | null | undefined;

/** Open shifts and rooms have only one name, or none. */
const joined = (separator: string, ...names: Name[]) => names.filter(Boolean).join(separator);

export const fullNameOf = ({ FirstName, LastName }: FullName): string =>
  joined(' ', FirstName, LastName);

/** Whoever lacks what a format asks for is called by what is known: nobody may work under an empty name. */
export function getStaffDisplayName(staff: StaffNames, format: StaffDisplayFormat): string {
  const { FirstName, LastName, Abbreviation, IsOpenShift } = staff;
  // In little room the first word counts: "Open" of an open shift, and the surname of a person.
  const names = IsOpenShift ? fullNameOf(staff) : joined(', ', LastName, FirstName);
  return nameInFormat(staff, format) || names || Abbreviation || '';
}

/** Called while rows are drawn, so an unknown format falls back and never throws. */
function nameInFormat(staff: StaffNames, format: StaffDisplayFormat): string {
  const { FirstName: first, LastName: last, Abbreviation: abbreviation } = staff;
  const inParens = abbreviation && `(${abbreviation})`;
  switch (format) {
    case StaffDisplayFormat.LastName:
      return last ?? '';
    case StaffDisplayFormat.FullName:
    case StaffDisplayFormat.FirstNameLastNameSpace:
      return fullNameOf(staff);
    case StaffDisplayFormat.LastNameFirstNameComma:
      return joined(', ', last, first);
    case StaffDisplayFormat.LastNameAbbrComma:
      return last?.toLowerCase() === abbreviation?.toLowerCase()
        ? (abbreviation ?? '')
        : joined(', ', last, abbreviation);
    case StaffDisplayFormat.LastNameAbbreviationParens:
      return joined(' ', last, inParens);
    case StaffDisplayFormat.LastCommaFirstAbbrParens:
      return joined(' ', joined(', ', last, first), inParens);
    case StaffDisplayFormat.FirstNameLastNameAbbreviation:
      return joined(' ', first, last, abbreviation);
    default:
      return abbreviation ?? '';
  }
}
