import { findPlace } from './findPlace';

const screen = { top: 0, bottom: 800 };
const tabs = { top: 750, bottom: 800 };
const buttons = { top: 700, bottom: 750 };
const header = { top: 0, bottom: 60 };
const retry = { top: 640, bottom: 684 };

test.each([
  { name: 'at the very end', taken: [header], end: 800 },
  { name: 'above the tabs', taken: [tabs, header], end: 750 },
  { name: 'above a bar and the tabs below it', taken: [tabs, buttons], end: 700 },
  { name: 'above what is too near to the bars', taken: [tabs, buttons, retry], end: 640 },
  { name: 'below what leaves room enough', taken: [tabs, retry], end: 750 },
  {
    name: 'above the keyboard, which hides the bars',
    taken: [tabs, buttons, { top: 500, bottom: 1e9 }],
    end: 500,
  },
  {
    name: 'on the content where there is no other room',
    taken: [tabs, { top: 20, bottom: 720 }],
    end: 750,
  },
])('a message stands $name', ({ taken, end }) => {
  expect(findPlace(60, screen, taken)).toBe(end);
});
