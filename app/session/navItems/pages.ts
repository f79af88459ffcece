import { DozaraConfig } from 'app/foundation/config';
import type { RootState } from 'app/foundation/state';
import { getSelectedCompany } from 'app/session/companies';
import { getNavItemsInfo } from './navItemsInfo';

/**
 * The web page behind a route, relative to the service's site; the customer portal stands elsewhere
 * and has a full address. Null for a page that the company doesn't have.
 */
export function getUrlForPage(state: RootState, routeName: string): string | null {
  const info = getNavItemsInfo(state);
  const company = getSelectedCompany(state);
  if (!info || !company) return null;

  switch (routeName) {
    case 'FullSite':
      return `Dashboard/${company.CompanyKey}`;
    case 'Daily':
      return withoutPrefix(info.DailyUrl);
    case 'NewDaily':
      return withoutPrefix(info.NewDailyUrl);
    case 'TimeClock':
      return withoutPrefix(info.TimeClockUrl);
    case 'CalendarSync':
      return withoutPrefix(info.CalendarSyncUrl);
    case 'HelpCenter':
      return 'knowledgeowl/?articleUrl=%2Fhelp%2Fmobile-app-guide';
    case 'CustomerPortal':
      return DozaraConfig.customerPortalUrl;
    default:
      throw new Error(`Unknown Url for navItemName: ${routeName}`);
  }
}

/** The service writes "~/" for the root of its site. */
function withoutPrefix(url: string | undefined): string | null {
  return url ? url.slice(2) : null;
}
