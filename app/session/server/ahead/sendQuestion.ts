import { askService } from './askService';
import { dropEarlyAnswers, hasEarlyAnswers, takeEarlyAnswer } from './earlyAnswers';
import { isStarting, noteQuestion } from './lastStart';

/** The phone announces itself during a start. */
const CHANGES_NO_ANSWER = /\/(device|PushNotification\/Subscribe)$/i;

/** As `fetch` does, but for an answer that a start has asked for ahead. */
export async function send(input: string | Request, init?: RequestInit): Promise<Response> {
  if (!isStarting() && !hasEarlyAnswers()) return askService(input, init);
  const address = typeof input === 'string' ? input : input.url;
  const { method = 'GET', signal } = typeof input === 'string' ? (init ?? {}) : input;
  if (method !== 'GET') {
    // Whoever gives a shift away must not find it among answers from before.
    if (!CHANGES_NO_ANSWER.test(address)) dropEarlyAnswers();
    return askService(input, init);
  }

  const headers: Record<string, string> = {};
  new Headers(typeof input === 'string' ? init?.headers : input.headers).forEach((value, name) => {
    headers[name.toLowerCase()] = value;
  });
  const question = { address, headers };
  noteQuestion(question);

  const early = takeEarlyAnswer(question);
  if (!early || signal?.aborted) return askService(input, init);
  signal?.addEventListener('abort', () => early.call.abort());
  const answer = await early.response.catch(() => undefined);
  return answer && isOfService(answer) ? answer : askService(input, init);
}

/** What went wrong for a moment would else come up again at each step of the start, after each "Retry". */
function isOfService({ status, headers }: Response): boolean {
  const isBusy = status === 429 || status >= 500;
  return !isBusy && !headers.get('Content-Type')?.startsWith('text/html');
}
