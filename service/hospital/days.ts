const DAY_MS = 24 * 60 * 60 * 1000;
const MONDAY = 4; // Day 0, 1970-01-01, was a Thursday.

/** A calendar day as the number of days since 1970-01-01: no zone and no clock change can touch it. */
export const dayNumber = (date: string) => Date.parse(`${date}T00:00:00Z`) / DAY_MS;

export const dateOf = (day: number) => new Date(day * DAY_MS).toISOString().slice(0, 10);

export const mondayOf = (day: number) => day - ((((day - MONDAY) % 7) + 7) % 7);
