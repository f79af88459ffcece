import { DozaraToast } from 'app/kit';
import { followed, nameRecord } from 'app/session/place';
import { outcomeOf } from 'app/session/server';
import { openNorth } from 'app/session/testCompany';
import { hideFailure, showFailure } from './tellFailure';

test('the next try takes away what was told of its own record, and of no other', async () => {
  const store = openNorth();
  const forget = ['owen', 'maya'].map((key) => nameRecord(key, `The request of ${key}`));
  function open(key: string) {
    const { nav } = store.getState();
    store.dispatch(followed({ ...nav, index: 0, routes: [{ key, name: 'Page' }] }));
  }
  const show = jest.spyOn(DozaraToast, 'show');
  const told = () => show.mock.results.map(({ value: id }) => DozaraToast.isActive(id));
  const refuse = () => outcomeOf(() => Promise.reject(new Error('No')), { isSetting: true });

  for (const key of ['owen', 'maya']) {
    open(key);
    const outcome = await refuse();
    if (outcome.end !== 'done') showFailure('Not Approved', outcome);
  }
  expect(told()).toEqual([true, true]);
  hideFailure('Not Approved');
  expect(told()).toEqual([true, false]);
  open('owen');
  hideFailure('Not Approved');
  expect(told()).toEqual([false, false]);
  DozaraToast.closeAll();
  for (const end of forget) end();
});
