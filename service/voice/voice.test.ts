import assert from 'node:assert/strict';
import { test } from 'node:test';
import { endpoints } from '../features/index.ts';
import { leeways } from '../features/leeways.ts';
import { serveNorthfield } from '../testing/northfield.ts';
import { retell } from './retell.ts';

const service = serveNorthfield();

const SEEDS = [1, 2, 3, 4, 5, 6];

/** All that is said for one record, by any seed. */
const waysToTell = (record: object, leeway: Parameters<typeof retell>[1]) => {
  const ways = SEEDS.map((seed) => {
    const { sinceNextVersion: _, ...told } = retell(record, leeway, seed) as Record<
      string,
      unknown
    >;
    return JSON.stringify(told);
  });
  return [...new Set(ways)].sort();
};

for (const { name, record, leeway, ways } of [
  {
    name: 'what must be there',
    record: { key: '1', note: '' },
    leeway: {},
    ways: ['{"key":"1","note":""}'],
  },
  {
    name: 'nothing to tell',
    record: { note: '', views: [] },
    leeway: { ifAny: 'note views' },
    ways: ['{"note":""}', '{"note":null,"views":[]}', '{"views":null}'],
  },
  {
    name: 'something to tell',
    record: { note: 'Bed 4', views: [1] },
    leeway: { ifAny: 'note views' },
    ways: ['{"note":"Bed 4","views":[1]}'],
  },
  {
    name: 'what a service may not know',
    record: { phone: '555-0117' },
    leeway: { spare: 'phone' },
    ways: ['{"phone":""}', '{"phone":"555-0117"}', '{"phone":null}', '{}'],
  },
  {
    name: 'a day',
    record: { date: '2027-03-10T00:00:00' },
    leeway: { days: 'date' },
    ways: [
      '{"date":"2027-03-10"}',
      '{"date":"2027-03-10T00:00:00"}',
      '{"date":"2027-03-10T00:00:00.000"}',
    ],
  },
]) {
  test(`${name} is told in every way that is open`, () => {
    assert.deepEqual(waysToTell(record, leeway), ways);
  });
}

test('the rows of a list take turns, and another kind comes along', () => {
  const rows = [{ kind: 1 }, { kind: 1, note: '' }, { kind: 2, note: '' }];
  const told = retell(rows, { ifAny: 'note', newcomer: { kind: 99 }, isUnordered: true }, 1);
  const [first, ...rest] = told as { kind: number; note?: unknown }[];
  assert.equal(first?.kind, 99);
  assert.deepEqual(
    rest.map(({ kind, note }) => [kind, note]),
    [
      [2, undefined],
      [1, ''],
      [1, undefined],
    ],
  );
});

test('a request and a change to the schedule have the same key', async () => {
  service.steer.speak('sparsely');
  type Keys = { items: { requestKey: string }[]; changeLogs: { changeLogTicketKey: string }[] };
  const { items, changeLogs } = await service.call<Keys>(
    'samuel.whitlock@example.org',
    'request/actionNeededWithChangeLog',
  );
  const keys = items.map(({ requestKey }) => requestKey);
  assert.ok(changeLogs.some(({ changeLogTicketKey }) => keys.includes(changeLogTicketKey)));
});

test('whatever is described is answered', () => {
  assert.deepEqual(
    Object.keys(leeways).filter((call) => !(call in endpoints)),
    [],
  );
});
