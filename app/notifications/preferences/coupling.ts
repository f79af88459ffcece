import { NotificationCenterItemType as Kind } from 'app/foundation/sharedTypes';

/** By which ways one kind of notices reaches a person. */
export interface NotificationUserPreference {
  NotificationCenterItemType: Kind;
  NotificationCenterItemCategoryType: number;
  CategoryDisplayName: string;
  DisplayName: string;
  IsNotificationCenterEnabled: boolean;
  IsPushNotificationEnabled: boolean;
  IsEmailEnabled: boolean;
  /** The company has decided so, for everybody. */
  IsAlwaysSendEmailCompanySettingEnabled?: boolean;
}

export type Channel =
  'IsNotificationCenterEnabled' | 'IsPushNotificationEnabled' | 'IsEmailEnabled';

/** Nobody misses anything by not hearing of these. */
const MISSABLE: readonly Kind[] = [
  Kind.SwapMarketApproved,
  Kind.SwapMarketDenied,
  Kind.SwapMarketPendingApproval,
  Kind.SwapMarketAdded,
  Kind.SwapMarketRemoved,
];

/** Whoever turns one way off keeps another, and the phone tells only of what the app has. */
export function switchChannel(
  preference: NotificationUserPreference,
  channel: Channel,
): NotificationUserPreference {
  const changed = { ...preference, [channel]: !preference[channel] };
  const isMissable = MISSABLE.includes(changed.NotificationCenterItemType);
  if (changed[channel] || channel === 'IsPushNotificationEnabled') return changed;
  if (channel === 'IsNotificationCenterEnabled') {
    return {
      ...changed,
      IsPushNotificationEnabled: false,
      IsEmailEnabled: changed.IsEmailEnabled || !isMissable,
    };
  }
  return {
    ...changed,
    IsNotificationCenterEnabled: changed.IsNotificationCenterEnabled || !isMissable,
  };
}
