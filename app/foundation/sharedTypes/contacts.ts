export enum ContactType {
  User = 0,
  Group = 1,
  Tag = 2,
}

/** Numbering of the phone numbers in schedule and contact records. */
export enum PhoneNumberType {
  PrimaryMobile = 0,
  PrimaryPager = 1,
  Home = 2,
  Office = 3,
  Other = 4,
  Cell = 5,
  Pager = 6,
  Main = 7,
  Fax = 8,
}

/** Some records give the type as text. The primary pager's text is "Page", not "Pager". */
export const PhoneNumberTypeStringValueLookup = {
  Mobile: PhoneNumberType.PrimaryMobile,
  Page: PhoneNumberType.PrimaryPager,
  Home: PhoneNumberType.Home,
  Office: PhoneNumberType.Office,
  Other: PhoneNumberType.Other,
  Cell: PhoneNumberType.Cell,
  Pager: PhoneNumberType.Pager,
  Main: PhoneNumberType.Main,
  Fax: PhoneNumberType.Fax,
} as const;

/** Numbering of the user's own contact information. */
export enum CorePhoneNumberType {
  PrimaryMobile = -3,
  PrimaryPager = -2,
  PrimaryHome = -1,
  Office = 0,
  Other = 1,
  Cell = 2,
  Pager = 3,
  Home = 4,
  Main = 5,
  Fax = 6,
  Mobile = 7,
}

export const CorePhoneNumberTypeLabels = [
  { value: CorePhoneNumberType.PrimaryMobile, label: 'Mobile #' },
  { value: CorePhoneNumberType.PrimaryPager, label: 'Pager #' },
  { value: CorePhoneNumberType.PrimaryHome, label: 'Home #' },
  { value: CorePhoneNumberType.Office, label: 'Office #' },
  { value: CorePhoneNumberType.Other, label: 'Other #' },
  { value: CorePhoneNumberType.Cell, label: 'Cell #' },
  { value: CorePhoneNumberType.Pager, label: 'Pager #' },
  { value: CorePhoneNumberType.Home, label: 'Home #' },
  { value: CorePhoneNumberType.Main, label: 'Main #' },
  { value: CorePhoneNumberType.Fax, label: 'Fax #' },
  { value: CorePhoneNumberType.Mobile, label: 'Mobile #' },
];

function isPhoneNumberType(value: PhoneNumberType | string): value is PhoneNumberType {
  return typeof value !== 'string';
}

/** `nonTextableTypes`: the company's types whose numbers get no "Text" button. */
export function isPhoneNumberTypeTextable(
  type: PhoneNumberType | string | null | undefined,
  nonTextableTypes: ReadonlySet<PhoneNumberType>,
): boolean {
  if (type === null || type === undefined) return true;
  const number = isPhoneNumberType(type) ? type : numberOfTypeText(type);
  return number === undefined || !nonTextableTypes.has(number);
}

function numberOfTypeText(text: string): PhoneNumberType | undefined {
  return Object.hasOwn(PhoneNumberTypeStringValueLookup, text)
    ? PhoneNumberTypeStringValueLookup[text as keyof typeof PhoneNumberTypeStringValueLookup]
    : undefined;
}
