/**
 * For names, which people make as long as they like: the dates, times, counts, arrows and buttons beside them stay
 * whole. The number is so large that nothing else loses a letter.
 */
export const givesWay = { flexShrink: 10_000, minWidth: 0 } as const;
