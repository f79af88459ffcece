/**
 * How else another service may answer with the same record. Names of fields stand one after another. What isn't
 * named always comes as it is.
 */
export type Leeway = {
  /** Left out, null or empty where there is nothing to tell. */
  ifAny?: string;
  /** A service may know nothing about them: then they are missing in the same ways. */
  spare?: string;
  /** Days, moments on the company's wall clock, and moments in UTC, each of which can be written in several ways. */
  days?: string;
  times?: string;
  instants?: string;
  /** What a later version of the service may say in these fields. */
  unknown?: Record<string, unknown>;
  /** Of the records that this one holds, by itself or in a list. */
  inside?: Record<string, Leeway>;
  /** The record is a map: this is said of each that it holds. */
  each?: Leeway;
  /** The record is a map by days. */
  isByDay?: true;
  /** Of lists: the app puts them in order. */
  isUnordered?: true;
  /** Of lists: a further one comes along, of a kind that the app doesn't know. */
  newcomer?: Record<string, unknown>;
  /** Of whole answers: any success will do. */
  isUnread?: true;
};

/** By the call, such as "GET user/staff". */
export type Leeways = Record<string, Leeway>;

/** An answer that nobody reads. */
export const unread: Leeway = { isUnread: true };
