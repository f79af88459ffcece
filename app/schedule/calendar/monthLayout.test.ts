/*
 * Checks how `fitLabel` trades the size of the letters against a whole, broken or shortened time
 * as the space shrinks.
 */
import { fitLabel, LABEL_HEIGHT } from './monthLayout';

const ON_A_PHONE = 50;
const ON_A_SMALL_PHONE = 40;
/**
 * The height of two labels, 40 points, which is the most that `shareHeight` gives one entry.
 */
const ALONE = 2 * LABEL_HEIGHT;

test.each([
  { text: 'OR D 7a-7p', width: ON_A_PHONE, height: ALONE, fit: { time: '7a‑7p', fontSize: 12 } },
  { text: 'OR D 7a-7p', width: ON_A_PHONE, height: 20, fit: { time: '7a‑7p', fontSize: 9 } },
  {
    text: 'ER 2:30a-8:30a',
    width: ON_A_PHONE,
    height: ALONE,
    fit: { time: '2:30a-\u200b8:30a', fontSize: 12 },
  },
  { text: 'ER 2:30a-8:30a', width: ON_A_PHONE, height: 20, fit: { fontSize: 9 } },
  { text: 'ER 2:30a-8:30a', width: ON_A_SMALL_PHONE, height: 20, fit: { time: '2:30a' } },
  { text: 'VAC ', width: ON_A_PHONE, height: 20, fit: { time: '', fontSize: 12 } },
])('"$text" in $width by $height points', ({ text, width, height, fit }) => {
  // The last space parts name and time, as names may have spaces: "OR D" and "7a-7p". "VAC " ends
  // in one, so its time is empty.
  const at = text.lastIndexOf(' ');
  expect(fitLabel(text.slice(0, at), text.slice(at + 1), width, height)).toMatchObject(fit);
});
