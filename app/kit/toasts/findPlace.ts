/** From top to bottom, in points. */
export interface Span {
  top: number;
  bottom: number;
}

/**
 * The lower end of the lowest place within `area` where something so high lies on nothing that is taken.
 * Without room for all of it, at least its end keeps clear.
 */
export function findPlace(height: number, area: Span, taken: readonly Span[]): number {
  const isClear = (bottom: number) =>
    taken.every((span) => span.top >= bottom || span.bottom <= bottom - height);
  const ends = [area.bottom, ...taken.map(({ top }) => top)]
    .filter((end) => end <= area.bottom && end - height >= area.top)
    .sort((one, other) => other - one);
  return ends.find(isClear) ?? (height > 1 ? findPlace(1, area, taken) : area.bottom);
}
