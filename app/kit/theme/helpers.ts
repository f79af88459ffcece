/** The whole numbers from 0 up to, but not including, `n`. */
export function range(n: number): number[] {
  return Array.from({ length: n }, (_, index) => index);
}

type QueryFlags = { isLoading: boolean; isUninitialized: boolean; isFetching: boolean };

/** Also true while a query that already has data is fetched again. */
export function isDataLoading({ isLoading, isUninitialized, isFetching }: QueryFlags): boolean {
  return isLoading || isUninitialized || isFetching;
}
