import { DozaraToast } from 'app/kit';
import { navigationSelectors } from 'app/session/place';
import { beginAct } from 'app/session/server';
import { openNorth } from 'app/session/testCompany';
import { AppState } from 'react-native';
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
  const end = { act: beginAct(), routeKey: routeKey ?? inView, told: 'Swap Approved' };
  expect(store.dispatch(tellUnlessSeen(end))).toBe(isSeen);
  expect(show.mock.calls.map(([{ title }]) => title)).toEqual(isSeen ? [] : ['Swap Approved']);
  show.mockRestore();
});
