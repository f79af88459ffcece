/** The whole numbers from 0 up to, but not including, `n`. */
export function range(n: number): number[] {
  return Array.from({ length: n }, (_, index) => index);
}
