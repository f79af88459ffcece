import { askService } from './askService';
import { watchWorth } from './worth';

export interface Question {
  address: string;
  headers: Record<string, string>;
}

interface EarlyAnswer {
  response: Promise<Response>;
  call: AbortController;
  isWorthTaking: () => boolean;
}

const answers = new Map<string, EarlyAnswer>();

export function askEarly(questions: Question[]): void {
  const asked = questions.map(function ask({ address, headers }) {
    const call = new AbortController();
    return { call, response: askService(address, { headers, signal: call.signal }) };
  });
  // One leads to the other: while the first is on its way, nobody comes to the last. After a failure it's asked anew.
  const all = Promise.allSettled(asked.map(({ response }) => response));
  questions.forEach((question, index) => {
    const name = nameOf(question);
    const isWorthTaking = watchWorth(all, function forget() {
      if (answers.get(name) === answer) drop(name);
    });
    const answer = { ...asked[index], isWorthTaking } as EarlyAnswer;
    answers.set(name, answer);
  });
}

/** Once, and only for the very same question, headers included: another person or company has others. */
export function takeEarlyAnswer(question: Question): EarlyAnswer | undefined {
  const name = nameOf(question);
  const answer = answers.get(name);
  answers.delete(name);
  if (answer?.isWorthTaking()) return answer;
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
