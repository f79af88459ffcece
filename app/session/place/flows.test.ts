import { endFlow } from './flows';
import type { NavRoute, NavState } from './routes';

/** A page, or a stack with its pages. */
type Open = string | { [stack: string]: readonly Open[] };

const toRoutes = (open: Open): NavRoute[] =>
  typeof open === 'string'
    ? [{ key: open, name: open }]
    : Object.entries(open).map(([name, below]) => ({
        key: name,
        name,
        state: navigator('stack', below),
      }));

/** A stack shows the last of its routes, a drawer the first. */
const navigator = (type: NavState['type'], open: readonly Open[]): NavState => ({
  stale: false,
  type,
  key: type,
  index: type === 'stack' ? open.length - 1 : 0,
  routeNames: [],
  routes: open.flatMap(toRoutes),
});

const home = (...open: Open[]): Open => ({ Home: ['Start', ...open] });

test.each([
  { name: 'from its beginning', open: [home('Shift', 'Staff', 'Cart')], left: [home()] },
  { name: 'alone', open: [home('Settings', 'Cart')], left: [home('Settings')] },
  {
    name: 'on every tab',
    open: [home('Letter'), { Swaps: ['List', 'MyShift', 'Cart', 'Note'] }],
    left: [home('Letter'), { Swaps: ['List'] }],
  },
  {
    name: 'below what the person looks at',
    open: [home('Shift', 'Cart', 'Letter')],
    left: [home('Letter')],
  },
  {
    name: 'with the stack that holds nothing else',
    open: [home({ Choice: ['Cart'] })],
    left: [home()],
  },
  {
    name: 'and leaves the one from which it began',
    open: [home('Shift', 'FirstCart', { Choice: ['NextShift', 'Cart'] })],
    left: [home('Shift', 'FirstCart')],
  },
])('a flow closes $name', ({ open, left }) => {
  const flow = { keys: ['Cart'], beginnings: ['Shift'] };
  expect(endFlow(navigator('drawer', open), flow)).toEqual(navigator('drawer', left));
});

test('one that isn’t open changes nothing', () => {
  const state = navigator('drawer', [home('Shift')]);
  expect(endFlow(state, { keys: ['Cart'], beginnings: ['Shift'] })).toBe(state);
});
