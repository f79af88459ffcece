function isNullOrUndefined(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

export function isDefined<Value>(value: Value | null | undefined): value is Value {
  return !isNullOrUndefined(value);
}

export function isNullOrUndefinedOrEmpty(value: unknown): value is null | undefined | '' {
  return isNullOrUndefined(value) || value === '';
}

export interface WithGaps<Item> {
  items: Item[];
  /** So many more are there, but the service couldn't make them. */
  missing: number;
}

/** Null stands for them in an answer. A record that lacks what a row needs, such as its key, is worth no more. */
export function countGaps<Item>(
  list: readonly (Item | null)[] | null | undefined,
  isReadable: (item: Item) => unknown = isDefined,
): WithGaps<Item> {
  const items = (list ?? []).filter(isDefined).filter(isReadable);
  return { items, missing: (list?.length ?? 0) - items.length };
}

/** As many as there are to choose from: what can't be shown is one of them. */
export const countAll = ({ items, missing }: WithGaps<unknown>): number => items.length + missing;

/** The only one there is, which nobody has to choose. Beside a gap there is none: the other may be meant. */
export const findOnly = <Item>(list: WithGaps<Item>): Item | undefined =>
  countAll(list) === 1 ? list.items[0] : undefined;

/** What a form begins with, where that is the first one offered. A gap may have stood before it. */
export const findFirst = <Item>({ items, missing }: WithGaps<Item>): Item | undefined =>
  missing === 0 ? items[0] : undefined;

export function isNonEmptyString(value: string | null | undefined): value is string {
  return isDefined(value) && value.trim().length > 0;
}

/**
 * The newer endpoints answer in camelCase, the app's records are in PascalCase. A list met within
 * the depth becomes a record with the keys "0", "1", …: `Object.values` gives the list back.
 */
export function convertCamelCaseObjectToPascalCase<Result = Record<string, unknown>>(
  record: object,
  depth = 1,
): Result {
  return convertKeys(record, depth, (letter) => letter.toUpperCase()) as Result;
}

/** Treats lists as `convertCamelCaseObjectToPascalCase` does. */
export function convertPascalCaseObjectToCamelCase<Result = Record<string, unknown>>(
  record: object,
  depth = 1,
): Result {
  return convertKeys(record, depth, (letter) => letter.toLowerCase()) as Result;
}

function convertKeys(record: object, depth: number, convert: (letter: string) => string): object {
  return Object.fromEntries(
    Object.entries(record).map(([key, value]) => [
      convert(key.charAt(0)) + key.slice(1),
      depth > 1 && isRecordOrList(value) ? convertKeys(value, depth - 1, convert) : value,
    ]),
  );
}

/** False for dates and other instances, which a copy of their fields would break. */
function isRecordOrList(value: unknown): value is object {
  if (typeof value !== 'object' || value === null) return false;
  if (Array.isArray(value)) return true;
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
}

declare global {
  interface Array<T> {
    first(): T | undefined;
    last(): T | undefined;
  }
  interface ReadonlyArray<T> {
    first(): T | undefined;
    last(): T | undefined;
  }
}

/** Runs once, before any screen is loaded. */
export function installListFunctions(): void {
  installOnEveryList('first', function first() {
    return this[0];
  });
  installOnEveryList('last', function last() {
    return this[this.length - 1];
  });
}

function installOnEveryList(name: string, value: (this: unknown[]) => unknown): void {
  if (name in Array.prototype) return;
  Object.defineProperty(Array.prototype, name, { value });
}
