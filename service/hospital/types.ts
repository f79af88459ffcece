export type Style = { foreground: string; background: string };

export type Company = {
  companyKey: string;
  name: string;
  abbreviation: string;
  /** Whether the device meets the company's policy. */
  isAccessible: boolean;
  isEnhancedMobileSecurity: boolean;
  /** 0 Monday, 1 Sunday. */
  weekDisplayType: 0 | 1;
  dateFormat: string;
  /** 0 United States, 1 international. */
  dateFormatType: 0 | 1;
  timeFormat: 'h:mm a' | 'h:mm A' | 'H:mm';
  timePickerIntervalType: 5 | 10 | 15 | 30;
  ianaTimeZone: string;
  isTimeClockTaskTransferEnabled: boolean;
  timePunchNoteRequirementTypeKey: 0 | 1 | 2;
  support: Support;
};

export type Support = {
  supportPhoneNumber: string;
  isMobileScheduleTabHeaderEnabled: boolean;
  scheduleTabHeaderLabel: string;
  scheduleTabHeaderContent: string;
};

export type Profile = {
  userProfileKey: string;
  name: string;
  timeClockTabAccessTypeKey: 0 | 1 | 2 | 3 | 4 | 5;
  rights: Rights;
};

/** What a person may do in a company, in the words of the navigation answer. */
export type Rights = Record<string, unknown>;

/** A person's place in one company. */
export type Membership = {
  companyKey: string;
  staffKey?: string;
  profiles: Profile[];
  selectedProfileKey?: string;
  unreadMessages: number;
  unreadNotificationCenterItems: number;
};

export type Account = {
  userKey: string;
  email: string;
  firstName: string;
  lastName: string;
  isDozaraAdmin: boolean;
  creationDateUtc: string;
  isEnhancedSecurity: boolean;
  pin?: string;
  /** 0 none, 1 undecided, 2 fingerprint, 3 PIN. */
  mobileAuthorizationType: 0 | 1 | 2 | 3;
  memberships: Membership[];
};

export type StaffMember = {
  staffKey: string;
  companyKey: string;
  firstName: string;
  lastName: string;
  abbreviation: string;
  /** Stands for a shift that nobody has taken yet. */
  isOpenShift: boolean;
  style: Style;
  order: number;
};

export type Task = {
  taskKey: string;
  companyKey: string;
  name: string;
  abbreviation: string;
  style: Style;
  /** "HH:mm" on the company's clock; absent for whole days such as vacation. An end before the start is on the next day. */
  start?: string;
  end?: string;
  isCredit: boolean;
  locationKeys: string[];
};

export type Location = { locationKey: string; companyKey: string; name: string };

/** Times are texts of the company's wall clock, never instants: 12 planned hours stay 19:00 to 07:00 when the clocks change. */
export type Shift = {
  shiftKey: string;
  companyKey: string;
  date: string;
  start?: string;
  end?: string;
  taskKey: string;
  staffKey: string;
  locationKey?: string;
};
