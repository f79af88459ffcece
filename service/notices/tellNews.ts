import type { CompanyQuestion } from '../calls/endpoint.ts';
import type { Company } from '../hospital/companies.ts';
import { dayNumber } from '../hospital/days.ts';
import { membershipIn } from '../hospital/hospital.ts';
import { requestViewer } from '../requests/requestViewer.ts';
import type { World } from '../world/world.ts';
import { newsFor } from './news.ts';
import { addNotice, type Notice, type NoticeBook, NoticeType, noticeBookOf } from './noticeBook.ts';

const DAYS_UNREAD = 14;

/** Tells everybody in the company what is new to them. */
export function tellNews(world: World, company: Company): NoticeBook | undefined {
  const rota = world.hospital.rotas.get(company.companyKey);
  if (!rota) return undefined;
  const book = noticeBookOf(rota);
  const isFirstTime = book.lastKey === 0;
  const createdUtc = world.clock.now().toISOString();
  for (const account of world.hospital.accounts) {
    if (!membershipIn(account, company.companyKey)) continue;
    const asker = requestViewer({ account, company, world } as CompanyQuestion);
    const { userKey, now: createdLocal, today } = asker;
    if (isFirstTime) addNotice(book, { ...WELCOME, userKey, createdUtc, createdLocal });
    for (const news of newsFor(asker)) {
      const request = asker.book.requests.find(
        ({ requestKey }) => requestKey === news.about?.RequestKey,
      );
      const age = request ? dayNumber(today) - dayNumber(request.submitted.slice(0, 10)) : 0;
      const isRead = isFirstTime && age > DAYS_UNREAD;
      const notice = addNotice(book, { ...news, userKey, createdUtc, createdLocal, isRead });
      if (notice && !isFirstTime) sendToPhones(world, company, notice);
    }
  }
  return book;
}

function sendToPhones({ pushes }: World, { companyKey }: Company, { userKey, key }: Notice) {
  const notificationCenterItemKey = String(key);
  pushes.send(userKey, {
    type: 'NEW_NOTIFICATION_CENTER_ITEM',
    companyKey,
    notificationCenterItemKey,
    signalR: { hub: 'notificationCenterHub', event: 'NotificationCenterItemChanged', payload: [] },
  });
}

const WELCOME = {
  id: 'welcome',
  type: NoticeType.fromScheduler,
  title: 'Flu shots in the staff room',
  subtitle: 'Every morning this week',
  about: {
    ScheduleNotificationMessageKey: 'flu-shots',
    Body: 'Every morning this week, from 7 to 9.',
  },
};
