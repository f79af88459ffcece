import { DozaraToast } from 'app/kit';
import { navigationSelectors } from 'app/session/place';
import { beginAct } from 'app/session/server';
import { openNorth } from 'app/session/testCompany';
import { AppState } from 'react-native';
import { tellDone } from './tellDone';
import { tellUnlessSeen } from './tellUnlessSeen';

test.each([
  { name: 'whoever waits on the page', isSeen: true },
  { name: 'whoever has left it', routeKey: 'elsewhere', isSeen: false },
  { name: 'whoever has pocketed the phone', phone: 'background', isSeen: false } as const,
])('$name hears that it is done: unless they see it', ({ routeKey, phone = 'active', isSeen }) => {
  const store = openNorth();
  const inView = navigationSelectors.getCurrentNavRoute(store.getState())?.key;
  jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(phone);
  const show = jest.spyOn(DozaraToast, 'show');
  const end = { act: beginAct(), routeKey: routeKey ?? inView, told: 'Note Added' };
  store.dispatch(tellUnlessSeen(end));
  expect(show.mock.calls.map(([{ title }]) => title)).toEqual(isSeen ? [] : ['Note Added']);
  show.mockRestore();
});

test('what went well hours ago, while the phone lay in a pocket, is no news', () => {
  openNorth();
  const tellOf = (hours: number) =>
    DozaraToast.isActive(
      tellDone('Swap Approved', { ...beginAct(), pressedAt: Date.now() - hours * 3_600_000 }),
    );
  expect([tellOf(0), tellOf(13)]).toEqual([true, false]);
});
