import { sentFor } from '../assignments/sentAssignments.ts';
import { membershipIn } from '../hospital/hospital.ts';
import { messageBookOf } from '../messages/firstThreads.ts';
import { pagesOf } from '../messages/pageBook.ts';
import { noticeBookOf } from '../notices/noticeBook.ts';
import { keptFor } from '../notices/preferences.ts';
import { requestBookOf } from '../requests/requestBook.ts';
import { postingsOf } from '../swaps/postings.ts';
import { swapsOf } from '../swaps/swapBook.ts';
import { hasClockChoice } from '../timeClock/clockViewer.ts';
import { punchesOf } from '../timeClock/punchBook.ts';
import type { World } from '../world/world.ts';
import { type Finder, found } from './finder.ts';

/** A company's memory of all that people can change: what isn't here didn't happen. */
export const createRecordSteering = ({ company, rotaOf, today }: Finder, world: World) => ({
  /** With the shifts of one day. */
  records(companyName: string, date: string) {
    const rota = rotaOf(companyName);
    const { requests, tickets, bundles } = requestBookOf(rota);
    const { punches, requests: punchRequests } = punchesOf(
      rota,
      hasClockChoice(company(companyName)),
    );
    const { companyKey } = company(companyName);
    const { threads } = found(messageBookOf(world, company(companyName)), companyName);
    return {
      ...{ requests, tickets, punches, punchRequests },
      bundles: [...bundles.values()],
      shifts: rota.shiftsOn(date),
      swaps: swapsOf(rota, today()),
      postings: postingsOf(rota, today()),
      assignments: sentFor(rota, today(), today()),
      messages: threads.flatMap(({ threadKey, messages }) =>
        messages.map(({ content, createdUtc, file }) => ({
          ...{ threadKey, content, createdUtc },
          file: file?.name,
        })),
      ),
      archived: [
        ...noticeBookOf(rota).notices.filter(({ isArchived }) => isArchived),
        ...threads.flatMap(({ places }) => [...places.values()]).filter((one) => one.isArchived),
      ],
      switchedOff: world.hospital.accounts
        .flatMap((one) => keptFor(one, company(companyName)))
        .filter((one) => !one.IsPushNotificationEnabled),
      pages: pagesOf(rota),
      contacts: world.hospital.accounts.map((one) => membershipIn(one, companyKey)?.contact),
    };
  },
});
