import { noteAnswer } from 'app/foundation/patience';
import { privateFetch } from 'app/platform/network/privateFetch';

/** As `fetch` does. By each answer, whoever waits for another one knows that the service is at it. */
export const askService: typeof fetch = async (input, init) => {
  const answer = await privateFetch(input, init);
  noteAnswer();
  return answer;
};
