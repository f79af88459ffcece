import type {
  BaseQueryFn,
  FetchArgs,
  FetchBaseQueryError,
  FetchBaseQueryMeta,
} from '@reduxjs/toolkit/query';
import type { FailedResponse } from './errors';

export type Fields = readonly string[];

/**
 * What an answer must be to count as one: a record that has these fields, or any of the others.
 * `lists` only add to the record: a service may leave them out or send null, and they come out empty.
 * `nullOr` is for questions to which "there is none" is an answer, too.
 */
export type ExpectedAnswer =
  | Fields
  | 'record'
  | 'list'
  | 'boolean'
  | { record?: Fields; lists: Fields }
  | { nullOr: ExpectedAnswer };

/**
 * Unless it's false, the answer's own lists hold a null for each record that the service couldn't make, so that nobody
 * takes the others for all there is; with 2, their records' lists do so too. False is for lists from which neither the
 * app nor a person decides anything.
 */
export type KeptGaps = boolean | 2;

/** What an endpoint says about itself in its `extraOptions`. */
export interface EndpointOptions {
  /**
   * Who tells the person of a failure: the caller, such as a screen with its own words and "Retry", or
   * nobody, because nobody waits for the answer. Unless given, the general alert does.
   */
  failureToldBy?: 'caller' | 'nobody';
  /** Anything else is a failure, whatever its status says. */
  expects?: ExpectedAnswer;
  /** Those of a question, unless given. */
  keepsGaps?: KeptGaps;
  /** Of a mutation that may be sent twice without harm. */
  isRepeatable?: boolean;
}

export type QueryError = FetchBaseQueryError & Pick<FailedResponse, 'mayBeDone' | 'isUnwanted'>;
export type QueryMeta = Partial<FetchBaseQueryMeta> & EndpointOptions;
export type DozaraBaseQuery = BaseQueryFn<
  string | FetchArgs,
  unknown,
  QueryError,
  EndpointOptions,
  QueryMeta
>;
