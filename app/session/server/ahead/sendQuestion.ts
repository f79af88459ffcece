import { hasEarlyAnswers, takeEarlyAnswer } from './earlyAnswers';
import { isStarting, noteQuestion } from './lastStart';

/** As `fetch` does, but for an answer that a start has asked for ahead. */
export async function send(input: string | Request, init?: RequestInit): Promise<Response> {
  if (!isStarting() && !hasEarlyAnswers()) return fetch(input, init);
  const { method = 'GET', signal } = typeof input === 'string' ? (init ?? {}) : input;
  if (method !== 'GET') return fetch(input, init);

  const headers: Record<string, string> = {};
  new Headers(typeof input === 'string' ? init?.headers : input.headers).forEach((value, name) => {
    headers[name.toLowerCase()] = value;
  });
  const question = { address: typeof input === 'string' ? input : input.url, headers };
  noteQuestion(question);

  const early = takeEarlyAnswer(question);
  if (!early || signal?.aborted) return fetch(input, init);
  signal?.addEventListener('abort', () => early.call.abort());
  return early.response.catch(() => fetch(input, init));
}
