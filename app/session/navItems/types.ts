import type { PhoneNumberType, SwapMarketSwapType, SwapType } from 'app/foundation/sharedTypes';

/** What the selected company allows this person, and where its web pages are. */
export interface NavItemsInfo {
  /** Has a schedule of their own in this company. */
  IsScheduledUser?: boolean;
  IsProfileSwitchingEnabled?: boolean;
  IsRequestEnabled?: boolean;
  IsSwapEnabled?: boolean;
  IsSwapMarketEnabled?: boolean;
  IsDailyEnabled?: boolean;
  IsNewDailyEnabled?: boolean;
  IsTimeClockEnabled?: boolean;
  IsCredentialingEnabled?: boolean;
  IsViewEnabled?: boolean;
  IsCalendarSyncEnabled?: boolean;
  IsSelfSchedulingEnabled?: boolean;
  IsMobileContactInformationEnabled?: boolean;
  IsSecureMessagingEnabled?: boolean;
  IsMessageAttachmentsEnabled?: boolean;
  IsSendEmailFromMessagesEnabled?: boolean;
  IsPendingRejectionEnabled?: boolean;
  IsRequestLimitsEnabled?: boolean;
  CanViewRequestActionNeededTab?: boolean;
  IsRequestBundlingAndWorkflowsEnabled?: boolean;
  IsBypassRequestRulesEnabled?: boolean;
  IsScheduleViewsEnabled?: boolean;
  IsStaffTargetsEnabled?: boolean;
  IsDisplayLocationsOnMobileScheduleEntriesEnabled?: boolean;
  IsClockInClockOutEnabled?: boolean;
  IsTimeClockGeoVerificationRequired?: boolean;
  IsValidTimeClockGeoVerificationRequired?: boolean;
  IsHardwareKioskOnly?: boolean;
  IsMealBreakSignOffEnabled?: boolean;
  IsAllowManualFutureTimePunchesEnabled?: boolean;
  IsDailySurgeonDetailsEnabled?: boolean;
  CanToggleInvalidSwapOptions?: boolean;
  CanViewSwapMarketActionNeededTab?: boolean;
  /** The company's own name for its swap market. */
  SwapMarketDisplayLabel?: string;
  /** The ways to swap that the market offers, with their names there. */
  SwapMarketSwapTypes?: { swapMarketSwapType: SwapMarketSwapType; name: string }[];
  /** Taken by every swap of the cart; without it each entry has its own. */
  ConfiguredSwapType?: SwapType;
  HiddenPhoneNumberTextActionTypes?: PhoneNumberType[];
  PagerSettings?: { MaxMessageLength: number };
  InAppReviewSettings?: InAppReviewSettings;
  CredentialingProviderExperienceUrl?: string;
  DailyUrl?: string;
  NewDailyUrl?: string;
  TimeClockUrl?: string;
  CalendarSyncUrl?: string;
}

/** When to ask for a review in the store; a company without them never does. */
export interface InAppReviewSettings {
  SeededUserEffectiveDateUTC: string;
  SeededGroupCount: number;
  MinMonthsSinceFirstLogin: number;
  MinMonthsSinceLastCrash: number;
  MinMonthsSinceLastReviewPromptAttempt: number;
}

type CamelCase<Value> = Value extends unknown[]
  ? Value
  : Value extends object
    ? { [Field in keyof Value as Uncapitalize<Field & string>]: CamelCase<Value[Field]> }
    : Value;

export type NavItemsAnswer = CamelCase<NavItemsInfo>;
