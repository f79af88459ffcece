import type { Rota } from '../hospital/hospital.ts';
import type { Account } from '../hospital/people.ts';
import { type Posting, post, postingsOf } from '../market/postings.ts';

type Found = {
  account: (email: string) => Account;
  rotaOf: (companyName: string) => Rota;
  today: () => string;
};

/** What others do on the market of shifts while the app runs. */
export function createMarketSteering({ account, rotaOf, today }: Found) {
  return {
    /** A shift as `addShift` gave its key. Gives the key of the posting. */
    postShift(
      companyName: string,
      { key, date }: { key: string; date: string },
      more: Partial<Pick<Posting, 'swapType' | 'marketType' | 'notes' | 'item'>> = {},
    ): string {
      const rota = rotaOf(companyName);
      const shift = rota.shiftsOn(date).find(({ shiftKey }) => shiftKey === key);
      if (!shift) throw new Error(`${companyName} has no shift ${key}`);
      return Object.assign(post(postingsOf(rota, today()), shift), more).itemKey;
    },
    /** Somebody else gets it, before whoever uses the app. */
    takePosted(companyName: string, itemKey: string, email: string) {
      const rota = rotaOf(companyName);
      const posting = postingsOf(rota, today()).find((one) => one.itemKey === itemKey);
      const { userKey } = account(email);
      const taker = rota.staff.find((one) => one.userKey === userKey);
      if (!posting || !taker) throw new Error(`Not in ${companyName}`);
      posting.shift.staff = taker;
    },
  };
}
