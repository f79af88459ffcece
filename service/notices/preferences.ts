import type { Company } from '../hospital/companies.ts';
import type { Account } from '../hospital/people.ts';

const KINDS: Record<string, Record<number, string>> = {
  Requests: {
    0: 'Request Approved',
    1: 'Request Denied',
    2: 'Request Pending Approval',
    3: 'Request Returned',
    60: 'Request Canceled',
    61: 'Request Submission Ranges',
  },
  Swaps: { 10: 'Swap Approved', 11: 'Swap Denied', 12: 'Swap Pending Approval' },
  'Swap Market': {
    23: 'Shift Added',
    24: 'Shift Removed',
    20: 'Shift Request Approved',
    21: 'Shift Request Denied',
    22: 'Shift Request Pending Approval',
  },
  Schedule: { 51: 'Schedule Change', 50: 'Scheduler Notifications', 40: 'Daily Assignments' },
  'Self Scheduling': { 80: 'Self Scheduling Opened', 81: 'Self Scheduling Closed' },
  'Time Clock': {
    70: 'Sign-Off Window Opened',
    71: 'Sign-Off Window Closing',
    90: 'Automatic Clock Out',
  },
};

/** The company sends an e-mail of these, whatever anybody wants. */
const ALWAYS_BY_EMAIL = [51];

const createPreferences = () =>
  Object.entries(KINDS).flatMap(([name, kinds], category) =>
    Object.entries(kinds).map(([kind, displayName]) => ({
      NotificationCenterItemType: Number(kind),
      NotificationCenterItemCategoryType: category,
      CategoryDisplayName: name,
      CategoryOrder: category,
      DisplayName: displayName,
      IsNotificationCenterEnabled: true,
      IsPushNotificationEnabled: true,
      IsEmailEnabled: true,
      IsAlwaysSendEmailCompanySettingEnabled: ALWAYS_BY_EMAIL.includes(Number(kind)),
    })),
  );

type Preferences = ReturnType<typeof createPreferences>;

const kept = new WeakMap<Account, Map<string, Preferences>>();

export function keptFor(account: Account, { companyKey }: Company): Preferences {
  const byCompany = kept.get(account) ?? new Map<string, Preferences>();
  kept.set(account, byCompany);
  const preferences = byCompany.get(companyKey) ?? createPreferences();
  byCompany.set(companyKey, preferences);
  return preferences;
}
