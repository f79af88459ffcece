/** Older answers are worth nothing: it is asked anew. */
export const KEPT_MS = 10_000;

export interface Question {
  address: string;
  headers: Record<string, string>;
}

interface EarlyAnswer {
  response: Promise<Response>;
  call: AbortController;
}

const answers = new Map<string, EarlyAnswer>();

export function askEarly(question: Question): void {
  const call = new AbortController();
  const response = fetch(question.address, { headers: question.headers, signal: call.signal });
  // Whoever comes to the question asks it anew.
  response.catch(() => {});
  const name = nameOf(question);
  answers.set(name, { response, call });
  setTimeout(() => drop(name), KEPT_MS);
}

/** Once, and only for the very same question, headers included: another person or company has others. */
export function takeEarlyAnswer(question: Question): EarlyAnswer | undefined {
  const name = nameOf(question);
  const answer = answers.get(name);
  answers.delete(name);
  return answer;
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
