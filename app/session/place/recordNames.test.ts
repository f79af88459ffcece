import { getRecordName, nameRecord } from './recordNames';
import type { NavRoute, NavState } from './routes';

const nav = (type: NavState['type'], routes: NavRoute[], index = routes.length - 1): NavState => ({
  ...{ stale: false, type, key: type, routeNames: [], routes, index },
});
const page = (key: string, state?: NavState): NavRoute => ({ key, name: 'Page', state });

const inTabs = page('summary', nav('tab', [page('days'), page('log')], 0));
const app = (...pages: NavRoute[]) =>
  page('app', nav('drawer', [page('home', nav('stack', pages))]));

test.each([
  ['a page', [app(page('list'), page('days'))], 'Owen’s days'],
  ['a form on it', [app(page('days'), page('form'))], 'Owen’s days'],
  ['a form on a page that has tabs', [app(inTabs, page('form'))], 'Owen’s days'],
  ['the next record', [app(inTabs, page('other'))], 'Maya’s days'],
  [
    'another tab of the page',
    [app(page('days', nav('tab', [page('other'), page('log')])))],
    'Owen’s days',
  ],
  ['what covers the whole app', [app(page('days')), page('companies')], undefined],
])('%s is about its record', (_, routes, expected) => {
  const forget = [nameRecord('days', 'Owen’s days'), nameRecord('other', 'Maya’s days')];
  expect(getRecordName({ nav: nav('stack', routes) })).toBe(expected);
  for (const end of forget) end();
});
