export enum UniversalLinkType {
  Dashboard,
  Requests,
  RequestsPendingApproval,
  Swaps,
  SwapsPendingApproval,
  Messages,
  NotificationCenterItems,
  TimeClock,
  Time,
}

/** A link that the app understands: what it shows, in which company, and of which record. */
export interface AppLink {
  type: UniversalLinkType;
  companyKey?: string;
  recordKey?: string;
}

const COMPANY = '^/UniversalLinks/Company/([^/]+)';

/** The first pattern that matches a path wins. */
export const universalLinkRoutes: ReadonlyArray<{ type: UniversalLinkType; pattern: RegExp }> = [
  { type: UniversalLinkType.Dashboard, pattern: /^\/UniversalLinks\/Dashboard$/ },
  { type: UniversalLinkType.Requests, pattern: new RegExp(`${COMPANY}/Requests$`) },
  {
    type: UniversalLinkType.RequestsPendingApproval,
    pattern: new RegExp(`${COMPANY}/Requests/PendingApproval$`),
  },
  { type: UniversalLinkType.Swaps, pattern: new RegExp(`${COMPANY}/Swaps$`) },
  {
    type: UniversalLinkType.SwapsPendingApproval,
    pattern: new RegExp(`${COMPANY}/Swaps/PendingApproval$`),
  },
  { type: UniversalLinkType.Messages, pattern: new RegExp(`${COMPANY}/Messages/([^/]+)$`) },
  {
    type: UniversalLinkType.NotificationCenterItems,
    pattern: new RegExp(`${COMPANY}/NotificationCenterItems/([^/]+)$`),
  },
  {
    type: UniversalLinkType.TimeClock,
    pattern: new RegExp(
      `${COMPANY}/DeeplinkableNotificationCenterItem/([^/]+)/TimeClock/(?:[^/]+)$`,
    ),
  },
  // Without an end: the service also sends links that go on behind "Time".
  { type: UniversalLinkType.Time, pattern: new RegExp(`${COMPANY}/Time`) },
];
