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

/** One measure held against another of the same run: machines differ. */
export const compare = (
  what: string,
  ours: number,
  theirs: number,
  unit: 'ms' | '%',
  aim: number,
): Figure => ({
  what,
  value: ours / theirs,
  unit: unit === 'ms' ? 'times as long' : 'times as busy',
  aim,
  details: `${Math.round(ours)} against ${Math.round(theirs)} ${unit}`,
});

export function print({ what, value, unit, aim, details, inTheWay }: Figure) {
  const shown = Number(value.toFixed(value < 10 ? 1 : 0));
  const isMet = shown <= aim;
  console.log(`\n${what}`);
  console.log(`  ${shown} ${unit}, aim ${aim}: ${isMet ? 'met' : 'not met'}`);
  console.log(`  ${details}`);
  if (!isMet && inTheWay) console.log(`  In the way: ${inTheWay}`);
}

export const median = (values: number[]) => atShare(values, 1 / 2);

/** For what other programs on the machine only ever make longer. */
export const lowerQuartile = (values: number[]) => atShare(values, 1 / 4);

function atShare(values: number[], share: number): number {
  const sorted = [...values].sort((one, other) => one - other);
  return sorted[Math.floor(sorted.length * share)] ?? Number.NaN;
}
