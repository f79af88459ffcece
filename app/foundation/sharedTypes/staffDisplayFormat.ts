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

interface StaffNames {
  FirstName: string;
  LastName: string;
  Abbreviation: string;
}

/** Called while rows are drawn, so an unknown format falls back and never throws. */
export function getStaffDisplayName(staff: StaffNames, format: StaffDisplayFormat): string {
  const { FirstName: first, LastName: last, Abbreviation: abbreviation } = staff;
  switch (format) {
    case StaffDisplayFormat.LastName:
      return last;
    case StaffDisplayFormat.FullName:
    case StaffDisplayFormat.FirstNameLastNameSpace:
      return `${first} ${last}`;
    case StaffDisplayFormat.LastNameFirstNameComma:
      return `${last}, ${first}`;
    case StaffDisplayFormat.LastNameAbbrComma:
      return last?.toLowerCase() === abbreviation?.toLowerCase()
        ? abbreviation
        : `${last}, ${abbreviation}`;
    case StaffDisplayFormat.LastNameAbbreviationParens:
      return `${last} (${abbreviation})`;
    case StaffDisplayFormat.LastCommaFirstAbbrParens:
      return `${last}, ${first} (${abbreviation})`;
    case StaffDisplayFormat.FirstNameLastNameAbbreviation:
      return `${first} ${last} ${abbreviation}`;
    default:
      return abbreviation;
  }
}
