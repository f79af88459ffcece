export { getBadgeCount, getBadgeInfoCount } from './badgeInfoHelpers';
export {
  getMessagingBadgeCount,
  getNavigationBadges,
  getNotificationsBadgeCount,
} from './badgeSelectors';
export {
  badging,
  fetchBadgeCounts,
  refreshBadgeCounts,
  updateBadgeCounts,
  updateMessagingBadge,
} from './badging';
export { markNotificationCenterItemRead } from './readMark';
export { useCountsChanged } from './useCountsChanged';
export { useFreshBadges } from './useFreshBadges';
