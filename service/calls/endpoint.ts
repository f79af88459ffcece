import type { Company } from '../hospital/companies.ts';
import type { Account } from '../hospital/people.ts';
import type { SentFile } from '../web/form.ts';
import type { World } from '../world/world.ts';

/** What an answer can be made from. */
export type Question = {
  /** What stands for the last "*" of the path. */
  pathKey: string;
  /** The same for each of them. */
  pathKeys: string[];
  /** Whoever asks mustn't see patient data now. */
  isMasked: boolean;
  /** A parameter of the address; the call is refused when it is missing. */
  query: (name: string) => string;
  optionalQuery: (name: string) => string | undefined;
  /** A member of the JSON body, likewise; newer calls may write its name with a small first letter. */
  body: <T = string>(name: string) => T;
  optionalBody: <T = string>(name: string) => T | undefined;
  /** By its lower-case name. */
  header: (name: string) => string | undefined;
  files: SentFile[];
  world: World;
};
type SignedInQuestion = Question & { account: Account };
export type CompanyQuestion = SignedInQuestion & { company: Company };

/** What it gives goes out as JSON, unless it is a `FileContent`; nothing becomes an answer without content. Throw a `Refusal` for anything else. */
type AnswerTo<Q> = (question: Q) => unknown;

export type Endpoint =
  | { needs: 'nothing'; answer: AnswerTo<Question> }
  | { needs: 'account'; answer: AnswerTo<SignedInQuestion> }
  | { needs: 'company'; answer: AnswerTo<CompanyQuestion> };

/** The calls of one feature by method and path, such as "GET user/profiles". "*" stands for a key. */
export type Endpoints = Record<string, Endpoint>;

/** Answered without a bearer token. */
export const open = (answer: AnswerTo<Question>): Endpoint => ({ needs: 'nothing', answer });

/** Needs a valid bearer token. */
export const signedIn = (answer: AnswerTo<SignedInQuestion>): Endpoint => ({
  needs: 'account',
  answer,
});

/** Needs a valid bearer token and the header that names one of the person's companies. */
export const inCompany = (answer: AnswerTo<CompanyQuestion>): Endpoint => ({
  needs: 'company',
  answer,
});
