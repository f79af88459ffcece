export type Figure = {
  what: string;
  value: number;
  /** Stands behind the value: "times", "ms". */
  unit: string;
  aim: number;
  /** What the value was made of. */
  details: string;
  /** Said when the aim isn't met. */
  inTheWay?: string;
};

export function print({ what, value, unit, aim, details, inTheWay }: Figure) {
  const shown = Number(value.toFixed(value < 10 ? 1 : 0));
  const isMet = shown <= aim;
  console.log(`\n${what}`);
  console.log(`  ${shown} ${unit}, aim ${aim}: ${isMet ? 'met' : 'not met'}`);
  console.log(`  ${details}`);
  if (!isMet && inTheWay) console.log(`  In the way: ${inTheWay}`);
}

export function median(values: number[]): number {
  return [...values].sort((one, other) => one - other)[values.length >> 1] ?? Number.NaN;
}
