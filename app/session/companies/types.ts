import type {
  DateFormatType,
  TimeDisplayFormatType,
  TimePickerIntervalType,
  TimePunchNoteRequirementType,
  WeekDisplayType,
} from 'app/foundation/sharedTypes';

/** An organisation whose schedules the service keeps. The app works in one of them at a time. */
export interface Company {
  CompanyKey: string;
  Name: string;
  Abbreviation?: string;
  /** Whether this device meets the company's device-management policy. */
  IsAccessible?: boolean;
  IsEnhancedMobileSecurity?: boolean;
  WeekDisplayType?: WeekDisplayType;
  DateFormat: string;
  DateFormatType?: DateFormatType;
  TimeFormat: string;
  /** Records of the older calls may lack it. */
  TimeFormatType?: TimeDisplayFormatType;
  TimePickerIntervalType?: TimePickerIntervalType;
  IanaTimeZone: string;
  IsTimeClockTaskTransferEnabled?: boolean;
  TimePunchNoteRequirementTypeKey?: TimePunchNoteRequirementType;
}

export interface SelectedCompany extends Company {
  /** The person's own choice for this company, else the company's. */
  EffectiveWeekDisplayType: WeekDisplayType;
}

/** As the newer endpoints send it. */
export type CompanyItem = {
  [Field in keyof Omit<Company, 'TimeFormatType'> as Uncapitalize<Field>]: Company[Field];
} & { timeFormatType?: number };

export interface CompanySupportSettings {
  supportPhoneNumber?: string | null;
  isMobileScheduleTabHeaderEnabled?: boolean;
  scheduleTabHeaderLabel?: string | null;
  scheduleTabHeaderContent?: string | null;
}

/** Of a question about one company: its answers are kept under their key. */
export interface OfCompany {
  companyKey: string;
}
