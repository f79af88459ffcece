import { clockIn } from '../calls/asked.ts';
import { addNotice, type Notice, noticeBookOf } from '../notices/noticeBook.ts';
import { tellNews } from '../notices/tellNews.ts';
import type { World } from '../world/world.ts';
import type { Finder } from './finder.ts';

type NewNotice = Partial<Notice> & Pick<Notice, 'type' | 'title'>;

/** What the notification center holds, besides what the service tells by itself. */
export function createNoticeSteering({ account, company, rotaOf }: Finder, world: World) {
  const bookOf = (companyName: string) =>
    tellNews(world, company(companyName)) ?? noticeBookOf(rotaOf(companyName));
  return {
    /** Gives its key. */
    addNotice(email: string, companyName: string, notice: NewNotice): number {
      const book = bookOf(companyName);
      const createdUtc = world.clock.now().toISOString();
      addNotice(book, {
        ...{
          id: `steered ${book.lastKey}`,
          createdUtc,
          createdLocal: clockIn(company(companyName), world),
        },
        ...notice,
        userKey: account(email).userKey,
      });
      return book.lastKey;
    },
    /** The person has deleted it elsewhere. */
    removeNotice(companyName: string, key: number) {
      const book = bookOf(companyName);
      book.notices = book.notices.filter((notice) => notice.key !== key);
    },
    /** The phones that get this person's notifications. */
    devices: (email: string) =>
      world.devices.filter(({ userKey }) => userKey === account(email).userKey),
    notices: (email: string, companyName: string) =>
      bookOf(companyName).notices.filter(({ userKey }) => userKey === account(email).userKey),
  };
}
