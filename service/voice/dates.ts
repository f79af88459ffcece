type Way = (text: string) => string;

const dayOf: Way = (text) => text.slice(0, 10);

/** What a service may write for a whole day. */
export const DAY: Way[] = [
  dayOf,
  (text) => `${dayOf(text)}T00:00:00`,
  (text) => `${dayOf(text)}T00:00:00.000`,
];

/** Where a day is what something stands under, it may also come as a midnight in UTC. */
export const DAY_KEY: Way[] = [...DAY, (text) => `${dayOf(text)}T00:00:00Z`];

/** For a moment of the company's wall clock, such as "2027-03-10T07:00:00". */
export const TIME: Way[] = [(text) => text, (text) => `${text}.000`, (text) => `${text}.0000000`];

/** For a moment in UTC, as JavaScript writes it. */
export const INSTANT: Way[] = [
  (text) => text,
  (text) => text.replace(/\.\d{3}(?=Z)/, '$&0000'),
  (text) => text.replace('Z', '+00:00'),
];
