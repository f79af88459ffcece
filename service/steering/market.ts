import { type Posting, post, postingsOf } from '../swaps/postings.ts';
import { type Finder, found, type ShiftName } from './finder.ts';

/** What others do on the market of shifts while the app runs. */
export function createMarketSteering({ rotaOf, staffOf, shiftNamed, today }: Finder) {
  return {
    /** Gives the key of the posting. */
    postShift(
      companyName: string,
      shift: ShiftName,
      more: Partial<Pick<Posting, 'swapType' | 'marketType' | 'notes' | 'item'>> = {},
    ): string {
      const postings = postingsOf(rotaOf(companyName), today());
      return Object.assign(post(postings, shiftNamed(companyName, shift)), more).itemKey;
    },
    /** Somebody else gets it, before whoever uses the app. */
    takePosted(companyName: string, itemKey: string, email: string) {
      const postings = postingsOf(rotaOf(companyName), today());
      const posting = postings.find((one) => one.itemKey === itemKey);
      found(posting, `posting ${itemKey}`).shift.staff = staffOf(email, companyName);
    },
  };
}
