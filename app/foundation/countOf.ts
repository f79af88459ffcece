/** Such as "1 Task", "2 Tasks" or "2 entries". */
export const countOf = (count: number, noun: string): string =>
  `${count} ${count === 1 ? noun : `${noun.replace(/(?<=[^aeiou])y$/, 'ie')}s`}`;
