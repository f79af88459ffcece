import { companyOrRefuse } from '../calls/access.ts';
import { type Endpoints, inCompany, signedIn } from '../calls/endpoint.ts';
import type { Company } from '../hospital/companies.ts';
import type { Account } from '../hospital/people.ts';
import { badgeCountsOf, noticesOf } from '../notices/badgeCounts.ts';
import type { Notice } from '../notices/noticeBook.ts';
import { pascalCase } from '../schedule/records.ts';
import { Refusal } from '../web/answer.ts';
import type { World } from '../world/world.ts';

const PAGE_SIZE = 20;

/** What the app calls archived, not archived, and both. */
const FILTERS: Record<string, (notice: Notice) => boolean> = {
  1: ({ isArchived }) => isArchived,
  2: ({ isArchived }) => !isArchived,
  3: () => true,
};

export const notifications: Endpoints = {
  'GET badgeCounts': inCompany(({ account, world }) => ({
    badgeCounts: badgeCountsOf(world, account),
  })),

  /** Page 3 holds the first two as well. */
  'GET notification/list': inCompany(({ account, company, world, query, optionalQuery }) => {
    const isMeant = FILTERS[query('ArchivedFilter')];
    if (!isMeant) throw new Refusal(400, { Message: 'There is no such filter.' });
    const before = optionalQuery('CreatedBeforeDateUtc') || '~';
    const after = optionalQuery('ModifiedAfterDateUtc') || '';
    const meant = noticesOf(world, company, account)
      .filter(isMeant)
      .filter(({ createdUtc, modifiedUtc }) => createdUtc < before && modifiedUtc > after)
      .toReversed();
    return {
      items: meant.slice(0, Number(query('PageNumber')) * PAGE_SIZE).map(noticeRecord),
      count: meant.length,
    };
  }),
  'GET notification': inCompany(({ account, company, world, query }) => {
    const [notice] = noticesNamed(world, company, account, [query('NotificationCenterItemKey')]);
    return pascalCase(noticeRecord(notice as Notice));
  }),

  'POST notification/read': signedIn(({ account, world, body }) => {
    const company = companyOrRefuse(world, account, body('CompanyKey'));
    const keys = [String(body('NotificationCenterItemKey'))];
    change(world, noticesNamed(world, company, account, keys), { isRead: true });
  }),
  /** One that is gone meanwhile holds up no other. */
  'POST notification/archiveBulk': inCompany(({ account, company, world, body }) => {
    const keys = body<number[]>('NotificationCenterItemKeys').map(String);
    const isMeant = ({ key }: Notice) => keys.includes(String(key));
    const named = noticesOf(world, company, account).filter(isMeant);
    change(world, named, { isArchived: body<boolean>('IsArchived') });
  }),
};

function noticesNamed(world: World, company: Company, account: Account, keys: string[]) {
  const named = noticesOf(world, company, account).filter(({ key }) => keys.includes(String(key)));
  if (named.length < keys.length) throw new Refusal(404);
  return named;
}

function change({ clock }: World, notices: Notice[], changes: Partial<Notice>) {
  for (const notice of notices) {
    Object.assign(notice, changes, { modifiedUtc: clock.now().toISOString() });
  }
}

const noticeRecord = ({ about, ...notice }: Notice) => ({
  notificationCenterItemKey: notice.key,
  notificationCenterItemType: notice.type,
  title: notice.title,
  subtitle: notice.subtitle,
  isRead: notice.isRead,
  isArchived: notice.isArchived,
  dateCreatedUtc: notice.createdUtc,
  dateCreatedLocal: notice.createdLocal,
  dateModifiedUtc: notice.modifiedUtc,
  confirmationStatus: 0,
  ...Object.fromEntries(
    Object.entries(about ?? {}).map(([name, value]) => [
      name.slice(0, 1).toLowerCase() + name.slice(1),
      value,
    ]),
  ),
});
