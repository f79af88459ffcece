import { act, renderHook } from '@testing-library/react';
import { DozaraConfig } from 'app/foundation/config';
import { useOverdueWait } from 'app/foundation/patience';
import { makeCallbackAddress } from 'app/platform/outside/authorization';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { keepBegunSignIn } from './begunSignIns';
import { endSignIn, refreshTokens, revokeToken } from './identityProvider';

test('a page in place of the provider’s answer is a failure, and never kept', async () => {
  const page = () => new Response('<html>Please accept our terms</html>');
  const lostConnection = { response: { status: -1 } };

  globalThis.fetch = async () => page();
  await expect(refreshTokens('refresh-1')).rejects.toMatchObject(lostConnection);

  const answers = [page(), json({}), json(null), json({ error: 'Blocked' }, 403)];
  answerCalls({ 'POST /token': () => answers.shift() ?? json({ access_token: 'new' }) });
  while (answers.length) {
    await expect(refreshTokens('refresh-1')).rejects.toMatchObject(lostConnection);
  }
  expect(await refreshTokens('refresh-1')).toMatchObject({ accessToken: 'new' });
});

test('what it is sent says that it is a form', async () => {
  const { calls } = answerCalls({ 'POST /token': () => json({ access_token: 'new' }) });
  await refreshTokens('refresh-1');
  await revokeToken('refresh-1');
  for (const { headers } of calls) {
    expect(headers.get('content-type')).toMatch('application/x-www-form-urlencoded');
  }
  expect(calls).toHaveLength(2);
});

test('a code counts once: whoever presses "Retry" meanwhile is signed in by the first answer', async () => {
  await keepBegunSignIn({ state: 'begun', nonce: 'own', codeVerifier: 'secret' });
  const first = Promise.withResolvers<Response>();
  const answers = [first.promise, json({ error: 'invalid_grant' }, 400)];
  const { callsTo } = answerCalls({ 'POST /token': () => answers.shift() ?? json({}) });
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] });
  const { result } = renderHook(useOverdueWait);
  const ending = endSignIn(`${makeCallbackAddress(DozaraConfig.scheme)}?state=begun&code=once`);
  await act(() => jest.advanceTimersByTimeAsync(6000));

  act(() => result.current?.tryAgain?.());
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(callsTo('POST /token')).toHaveLength(2);
  const now = Date.now() / 1000;
  const idToken = makeToken({ nonce: 'own', iat: now, auth_time: now });
  first.resolve(json({ access_token: 'new', id_token: idToken }));
  expect(await ending).toMatchObject({ accessToken: 'new' });
  jest.useRealTimers();
});
