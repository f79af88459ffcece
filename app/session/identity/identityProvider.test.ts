import { answerCalls, json } from 'app/session/testSupport';
import { refreshTokens, revokeToken } from './identityProvider';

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
