import { makeToken } from 'app/session/testSupport';
import { compareClocks, getTokenExpiry, isTokenExpiringSoon, parseJwt } from './tokens';

test('reads claims whose segment holds "-" and "_", and letters beyond ASCII', () => {
  const claims = { exp: 1800000000, email: 'zoë>>>???@hospital.test' };
  const token = makeToken(claims);

  expect(token.split('.')[1]).toMatch(/[-_]/);
  expect(parseJwt(token)).toEqual(claims);
  expect(parseJwt(token.replace(/\.signature$/, '==.signature'))).toEqual(claims);
  expect(getTokenExpiry(token)?.toISOString()).toBe('2027-01-15T08:00:00.000Z');
});

test.each(['', 'no token', 'a.b', 'a.%%%%.c', `a.${btoa('no JSON')}.c`])(
  'gives no claims for %j',
  (text) => {
    expect(parseJwt(text)).toBeNull();
    expect(isTokenExpiringSoon(text)).toBe(true);
  },
);

test.each([
  { name: 'ten minutes left', token: makeToken({ minutesLeft: 10 }), isExpiring: false },
  { name: 'a little over five left', token: makeToken({ minutesLeft: 5.1 }), isExpiring: false },
  { name: 'a little under five left', token: makeToken({ minutesLeft: 4.9 }), isExpiring: true },
  { name: 'expired', token: makeToken({ minutesLeft: -1 }), isExpiring: true },
  { name: 'no expiry', token: makeToken({}), isExpiring: true },
  { name: 'no token', token: undefined, isExpiring: true },
])('expires soon: $name → $isExpiring', ({ token, isExpiring }) => {
  expect(isTokenExpiringSoon(token)).toBe(isExpiring);
});

test('a token lasts as long on a phone whose clock is two hours ahead', () => {
  jest.useFakeTimers();
  const iat = Date.now() / 1000 - 2 * 60 * 60;
  const token = makeToken({ iat, exp: iat + 60 * 60 });
  expect(isTokenExpiringSoon(token)).toBe(true);

  compareClocks(token);
  expect(isTokenExpiringSoon(token)).toBe(false);
  jest.advanceTimersByTime(56 * 60_000);
  expect(isTokenExpiringSoon(token)).toBe(true);
  jest.useRealTimers();
});
