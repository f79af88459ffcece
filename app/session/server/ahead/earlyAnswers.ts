import { privateFetch } from 'app/platform/network/privateFetch';

/** Older answers are worth nothing: it is asked anew. */
export const KEPT_MS = 10_000;

export interface Question {
  address: string;
  headers: Record<string, string>;
}

interface EarlyAnswer {
  askedAt: number;
  response: Promise<Response>;
  call: AbortController;
}

const answers = new Map<string, EarlyAnswer>();

export function askEarly(question: Question): void {
  const call = new AbortController();
  const response = privateFetch(question.address, {
    headers: question.headers,
    signal: call.signal,
  });
  // Whoever comes to the question asks it anew.
  response.catch(() => {});
  const name = nameOf(question);
  answers.set(name, { askedAt: Date.now(), response, call });
  setTimeout(() => drop(name), KEPT_MS);
}

/** Once, and only for the very same question, headers included: another person or company has others. */
export function takeEarlyAnswer(question: Question): EarlyAnswer | undefined {
  const name = nameOf(question);
  const answer = answers.get(name);
  answers.delete(name);
  // No timer runs while the phone sleeps.
  if (answer && Date.now() - answer.askedAt < KEPT_MS) return answer;
  answer?.call.abort();
  return undefined;
}

export function dropEarlyAnswers(): void {
  for (const name of answers.keys()) drop(name);
}

export const hasEarlyAnswers = () => answers.size > 0;

function drop(name: string): void {
  answers.get(name)?.call.abort();
  answers.delete(name);
}

const nameOf = ({ address, headers }: Question) =>
  JSON.stringify([address, Object.entries(headers).sort()]);
