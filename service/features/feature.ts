import type { Hospital } from '../hospital/hospital.ts';
import type { Account, Company } from '../hospital/types.ts';
import type { World } from '../world.ts';

/** What an answer can be made from. */
export type Question = {
  /** A parameter of the address; asking for one that is missing refuses the call. */
  query: (name: string) => string;
  optionalQuery: (name: string) => string | undefined;
  // biome-ignore lint/suspicious/noExplicitAny: each call knows its own body
  body: any;
  hospital: Hospital;
  world: World;
};
export type SignedInQuestion = Question & { account: Account };
export type CompanyQuestion = SignedInQuestion & { company: Company };

type AnswerTo<Q> = (question: Q) => unknown;

export type Endpoint =
  | { needs: 'nothing'; answer: AnswerTo<Question> }
  | { needs: 'account'; answer: AnswerTo<SignedInQuestion> }
  | { needs: 'company'; answer: AnswerTo<CompanyQuestion> };

/** The calls of one feature by method and path, such as "GET user/profiles". */
export type Endpoints = Record<string, Endpoint>;

/** Answered without a bearer token. */
export const open = (answer: AnswerTo<Question>): Endpoint => ({ needs: 'nothing', answer });

/** Needs a valid bearer token. */
export const signedIn = (answer: AnswerTo<SignedInQuestion>): Endpoint => ({
  needs: 'account',
  answer,
});

/** Needs a valid bearer token and the header that names a company of this person. */
export const inCompany = (answer: AnswerTo<CompanyQuestion>): Endpoint => ({
  needs: 'company',
  answer,
});
