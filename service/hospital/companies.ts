import { keyOf } from './keys.ts';

export type Company = {
  companyKey: string;
  name: string;
  abbreviation: string;
  /** Whether this device meets the company's policy. */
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
  /** 0 never, 1 users only, 2 always. */
  timePunchNoteRequirementTypeKey: 0 | 1 | 2;
  supportPhoneNumber: string;
  /** Shown above the schedule; empty for none. */
  scheduleNotice: string;
};

export type CompanyName = (typeof COMPANIES)[number]['name'];

const AMERICAN = {
  weekDisplayType: 1,
  dateFormat: 'M/D/YYYY',
  dateFormatType: 0,
  timeFormat: 'h:mm a',
} as const;

const INTERNATIONAL = {
  weekDisplayType: 0,
  dateFormat: 'D/M/YYYY',
  dateFormatType: 1,
  timeFormat: 'H:mm',
} as const;

const COMPANIES = [
  {
    name: 'Northfield General Hospital',
    abbreviation: 'NGH',
    ianaTimeZone: 'America/New_York',
    ...AMERICAN,
    scheduleNotice: 'The spring schedule is open for requests until the end of the month.',
  },
  {
    name: 'Riverside Children’s Clinic',
    abbreviation: 'RCC',
    ianaTimeZone: 'Europe/London',
    ...INTERNATIONAL,
    timePickerIntervalType: 5,
  },
  {
    name: 'Northgate Surgery Center',
    abbreviation: 'NSC',
    ianaTimeZone: 'America/Chicago',
    ...AMERICAN,
    timeFormat: 'h:mm A',
    isEnhancedMobileSecurity: true,
  },
  {
    name: 'Lakeview Heart Institute',
    abbreviation: 'LHI',
    ianaTimeZone: 'America/Denver',
    ...AMERICAN,
    isAccessible: false,
  },
  {
    name: 'North Harbour Medical',
    abbreviation: 'NHM',
    ianaTimeZone: 'Asia/Tokyo',
    ...INTERNATIONAL,
    dateFormat: 'YYYY-MM-DD',
  },
  {
    // Clocks here go forward at midnight, so that one day of the year begins at one o'clock.
    name: 'Clínica del Valle',
    abbreviation: 'CDV',
    ianaTimeZone: 'America/Santiago',
    ...INTERNATIONAL,
  },
  {
    name: 'Old Mill Rehabilitation',
    abbreviation: 'OMR',
    ianaTimeZone: 'America/New_York',
    ...AMERICAN,
    supportPhoneNumber: '',
  },
] as const;

export const createCompanies = (): Company[] =>
  COMPANIES.map((company, index) => ({
    companyKey: keyOf('company', index + 1),
    isAccessible: true,
    isEnhancedMobileSecurity: false,
    timePickerIntervalType: 15,
    isTimeClockTaskTransferEnabled: true,
    timePunchNoteRequirementTypeKey: 0,
    supportPhoneNumber: '555-0142',
    scheduleNotice: '',
    ...company,
  }));

export const shortDate = (date: string, { dateFormatType }: Company) =>
  new Date(date).toLocaleDateString(dateFormatType === 1 ? 'en-GB' : 'en-US', {
    month: 'short',
    day: 'numeric',
    timeZone: 'UTC',
  });
