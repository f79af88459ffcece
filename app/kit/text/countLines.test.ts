import { countLines } from '..';

const ROOM_FOR_TEN = 100;

test.each([
  { text: '', lines: 1 },
  { text: 'aaaa aaaa', lines: 1 },
  { text: 'aaaa aaaaaaa', lines: 2 },
  { text: 'aaaa aaaaaaaa aa', lines: 3 },
  { text: 'aaaa aaaaa   ', lines: 1 },
  { text: 'a\n\na', lines: 3 },
  { text: 'a'.repeat(25), lines: 3 },
  { text: 'iiiiiiiiiiiiiiiiiiiiiiii', lines: 1 },
  { text: '病床は空いていますか今日', lines: 3 },
])('"$text" takes $lines lines', ({ text, lines }) => {
  expect(countLines(text, 18, ROOM_FOR_TEN)).toBe(lines);
});
