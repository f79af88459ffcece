import { noteAnswer } from 'app/foundation/patience';
import { privateFetch } from 'app/platform/network/privateFetch';

/** As `fetch` does. Each answer tells whoever waits for a later one that theirs is nearer. */
export const askService: typeof fetch = async (input, init) => {
  const askedAt = Date.now();
  const answer = await privateFetch(input, init);
  noteAnswer(askedAt);
  return answer;
};
