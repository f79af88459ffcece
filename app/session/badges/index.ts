export { getBadgeCount, getBadgeInfo, getBadgeInfoCount } from './badgeInfoHelpers';
export {
  getBadgeCountsByCompany,
  getMessagingBadgeCount,
  getNavigationBadges,
  getNotificationsBadgeCount,
  type NavigationBadges,
} from './badgeSelectors';
export { badging, fetchBadgeCounts, updateBadgeCounts, updateMessagingBadge } from './badging';
export { markNotificationCenterItemRead } from './readMark';
