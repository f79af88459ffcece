import type { Leeway, Leeways } from '../voice/leeway.ts';

/** People and tasks as older calls answer them. */
export const olderStaff: Leeway = { spare: 'Style' };
export const olderTask: Leeway = { spare: 'ContactInstructions Extension' };

const company: Leeway = { ifAny: 'weekDisplayType timeFormatType' };
const olderCompany: Leeway = { ifAny: 'WeekDisplayType', spare: 'TimeFormatType' };

export const hospitalLeeways: Leeways = {
  'GET features': { isUnordered: true, newcomer: { FeatureKey: 99_999 } },
  'GET company': olderCompany,
  'GET company/companyByKey': olderCompany,
  'GET company/assigned': { inside: { items: company } },
  'GET company/search': { inside: { items: company } },
  'GET company/mobileSupportMessagingCompanySettings': {
    ifAny: 'supportPhoneNumber scheduleTabHeaderContent',
  },
  'GET navigation': {
    ifAny: `isProfileSwitchingEnabled isSwapEnabled isSwapMarketEnabled isDailyEnabled isNewDailyEnabled
      isTimeClockEnabled isCredentialingEnabled isCalendarSyncEnabled isSelfSchedulingEnabled
      isSecureMessagingEnabled isMessageAttachmentsEnabled isSendEmailFromMessagesEnabled
      isPendingRejectionEnabled isRequestLimitsEnabled isBypassRequestRulesEnabled isScheduleViewsEnabled
      isStaffTargetsEnabled canToggleInvalidSwapOptions inAppReviewSettings configuredSwapType hiddenPhoneNumberTextActionTypes`,
    spare: 'swapMarketDisplayLabel',
  },
  'GET user/staff': olderStaff,
  'GET user/getMobileUserInfo': { instants: 'creationDateUtc' },
  'GET userSettings/ContactInformation/GetContactInformation': {
    each: { ifAny: 'value phoneServiceProviderType' },
  },
};
