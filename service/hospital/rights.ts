const FLAGS = [
  'isScheduledUser',
  'isProfileSwitchingEnabled',
  'isRequestEnabled',
  'isSwapEnabled',
  'isSwapMarketEnabled',
  'isDailyEnabled',
  'isNewDailyEnabled',
  'isTimeClockEnabled',
  'isCredentialingEnabled',
  'isViewEnabled',
  'isCalendarSyncEnabled',
  'isSelfSchedulingEnabled',
  'isMobileContactInformationEnabled',
  'isSecureMessagingEnabled',
  'isMessageAttachmentsEnabled',
  'isSendEmailFromMessagesEnabled',
  'isPendingRejectionEnabled',
  'isRequestLimitsEnabled',
  'canViewRequestActionNeededTab',
  'isRequestBundlingAndWorkflowsEnabled',
  'isBypassRequestRulesEnabled',
  'isScheduleViewsEnabled',
  'isStaffTargetsEnabled',
  'isDisplayLocationsOnMobileScheduleEntriesEnabled',
  'isClockInClockOutEnabled',
  'isTimeClockGeoVerificationRequired',
  'isValidTimeClockGeoVerificationRequired',
  'isHardwareKioskOnly',
  'isMealBreakSignOffEnabled',
  'isAllowManualFutureTimePunchesEnabled',
  'isDailySurgeonDetailsEnabled',
  'canToggleInvalidSwapOptions',
  'canViewSwapMarketActionNeededTab',
] as const;

type Flag = (typeof FLAGS)[number];

/** What a person may do and see in a company, in the words of the navigation answer. */
export type Rights = Record<Flag, boolean> & {
  swapMarketDisplayLabel: string;
  swapMarketSwapTypes: { swapMarketSwapType: 0 | 1; name: string }[];
  configuredSwapType?: 0 | 1;
  hiddenPhoneNumberTextActionTypes: number[];
  pagerSettings: { maxMessageLength: number };
  inAppReviewSettings?: {
    seededUserEffectiveDateUTC: string;
    seededGroupCount: number;
    minMonthsSinceFirstLogin: number;
    minMonthsSinceLastCrash: number;
    minMonthsSinceLastReviewPromptAttempt: number;
  };
};

/** A fresh record each time, because tests change the rights of single people. */
const allow = (flags: readonly Flag[]) => (): Rights => ({
  ...(Object.fromEntries(FLAGS.map((flag) => [flag, flags.includes(flag)])) as Record<
    Flag,
    boolean
  >),
  swapMarketDisplayLabel: 'Available Shifts',
  // Whoever takes a shift gets its credit.
  configuredSwapType: 1,
  swapMarketSwapTypes: [
    { swapMarketSwapType: 0, name: '1-Way' },
    { swapMarketSwapType: 1, name: '2-Way' },
  ],
  // Numbers at an office, and of a fax machine.
  hiddenPhoneNumberTextActionTypes: [3, 8],
  pagerSettings: { maxMessageLength: 240 },
});

const OWN_SHIFTS: Flag[] = [
  'isScheduledUser',
  'isRequestEnabled',
  'isRequestLimitsEnabled',
  'isSwapEnabled',
  'isSwapMarketEnabled',
  'canViewSwapMarketActionNeededTab',
  'isTimeClockEnabled',
  'isClockInClockOutEnabled',
  'isMealBreakSignOffEnabled',
  'isSelfSchedulingEnabled',
  'isCalendarSyncEnabled',
  'isMobileContactInformationEnabled',
  'isStaffTargetsEnabled',
];

const SCHEDULES_AND_MESSAGES: Flag[] = [
  'isViewEnabled',
  'isScheduleViewsEnabled',
  'isDisplayLocationsOnMobileScheduleEntriesEnabled',
  'isSecureMessagingEnabled',
  'isMessageAttachmentsEnabled',
];

const CASES: Flag[] = ['isDailyEnabled', 'isNewDailyEnabled', 'isDailySurgeonDetailsEnabled'];

/** These take something away from whoever has them. */
const RESTRICTIONS: Flag[] = ['isHardwareKioskOnly', 'isTimeClockGeoVerificationRequired'];

export const rights = {
  nothing: allow([]),
  nurse: allow([...OWN_SHIFTS, ...SCHEDULES_AND_MESSAGES]),
  surgeon: allow([
    'isScheduledUser',
    'isRequestEnabled',
    'isCredentialingEnabled',
    'isMobileContactInformationEnabled',
    ...SCHEDULES_AND_MESSAGES,
    ...CASES,
  ]),
  scheduler: allow([
    'isRequestEnabled',
    'canViewRequestActionNeededTab',
    'isBypassRequestRulesEnabled',
    'isPendingRejectionEnabled',
    'isRequestBundlingAndWorkflowsEnabled',
    'isSwapEnabled',
    'isSwapMarketEnabled',
    'canToggleInvalidSwapOptions',
    'canViewSwapMarketActionNeededTab',
    'isSendEmailFromMessagesEnabled',
    'isAllowManualFutureTimePunchesEnabled',
    ...SCHEDULES_AND_MESSAGES,
    ...CASES,
  ]),
  everything: allow(FLAGS.filter((flag) => !RESTRICTIONS.includes(flag))),
};
