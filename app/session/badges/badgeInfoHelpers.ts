import type { NavigationBadges } from './badgeSelectors';

interface BadgeInfo {
  count?: number;
}

const MOST_SHOWN = 99;

function getBadgeInfo(badges: NavigationBadges, routeName: string): BadgeInfo | undefined {
  return (badges as Record<string, BadgeInfo | undefined>)[routeName];
}

/** The text of a badge, or nothing when there is none to draw. */
export function getBadgeCount(info: BadgeInfo | undefined): string | undefined {
  const count = info?.count ?? 0;
  if (count > MOST_SHOWN) return `${MOST_SHOWN}+`;
  return count > 0 ? String(count) : undefined;
}

export function getBadgeInfoCount(badges: NavigationBadges, routeName: string): string | undefined {
  return getBadgeCount(getBadgeInfo(badges, routeName));
}
