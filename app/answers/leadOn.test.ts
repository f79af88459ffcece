import { Toast } from 'app/kit';
import { beginAct } from 'app/session/server';
import { openNorth } from 'app/session/testCompany';
import { makeToken } from 'app/session/testSupport';
import { leadOn } from './leadOn';

test('whoever has the phone next isn’t asked to go on with what somebody else began', () => {
  const present = jest.spyOn(Toast, 'present');
  const store = openNorth();
  const signIn = (sub: string) =>
    store.dispatch({
      type: 'SET_USER_IDENTIFIERS',
      payload: {
        accessToken: makeToken({ minutesLeft: 60 }),
        idToken: makeToken({ minutesLeft: 60, sub }),
      },
    });
  signIn('ann');
  const way = { act: beginAct(), routeKey: 'form', told: 'Not submitted yet', to: () => {} };
  store.dispatch(leadOn(way));
  expect(present).toHaveBeenCalledTimes(1);
  signIn('ben');
  store.dispatch(leadOn(way));
  expect(present).toHaveBeenCalledTimes(1);
});
