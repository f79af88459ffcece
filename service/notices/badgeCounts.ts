import { companyOrRefuse } from '../calls/access.ts';
import type { Company } from '../hospital/companies.ts';
import type { Account } from '../hospital/people.ts';
import type { World } from '../world/world.ts';
import { tellNews } from './tellNews.ts';

export const noticesOf = (world: World, company: Company, { userKey }: Account) =>
  tellNews(world, company)?.notices.filter((notice) => notice.userKey === userKey) ?? [];

/** What waits for this person, by company key. */
export const badgeCountsOf = (world: World, account: Account) =>
  Object.fromEntries(
    account.memberships.map(({ companyKey, unreadMessages }) => {
      const company = companyOrRefuse(world, account, companyKey);
      const unread = noticesOf(world, company, account).filter(
        ({ isRead, isArchived }) => !isRead && !isArchived,
      );
      return [companyKey, { unreadMessages, unreadNotificationCenterItems: unread.length }];
    }),
  );
