import assert from 'node:assert/strict';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { type Service, startService } from '../server.ts';
import { ask, createBrowser, refresh, revoke, type Tokens } from '../testing/browser.ts';

const MAYA = 'maya.brooks@example.org';

let service: Service;
before(async () => {
  service = await startService();
});
after(() => service.close());

test('signing in gives an identity with e-mail address and a token that the service accepts', async () => {
  const tokens = await createBrowser(service.url).signIn(MAYA);

  const identity = claims(tokens.id_token);
  assert.equal(identity.email, MAYA);
  assert.equal(identity.nonce, 'nonce');
  assert.ok(Number(claims(tokens.access_token).exp) > Date.now() / 1000);
  assert.equal((await ask(service.url, tokens, 'user/getMobileUserInfo')).status, 200);
});

test('a code is worth nothing without the secret that it was asked for with', async () => {
  const thief = createBrowser(service.url);
  const victim = createBrowser(service.url);
  const page = (await victim.authorize()) as Response;
  const callback = (await victim.submit(page, MAYA)) as URL;

  const answer = (await thief.redeem(callback)) as Tokens & { error: string };
  assert.equal(answer.error, 'invalid_grant');

  const unprotected = (await victim.authorize({ code_challenge: '' })) as URL;
  assert.equal(unprotected.searchParams.get('error'), 'invalid_request');
});

test('max_age 0 asks to sign in again, and another person may do so', async () => {
  const browser = createBrowser(service.url);
  await browser.signIn(MAYA);

  assert.ok((await browser.authorize()) instanceof Response);
  const other = await browser.signIn('owen.pratt@example.org');
  assert.equal(claims(other.id_token).email, 'owen.pratt@example.org');
});

test('without max_age the browser still knows who signed in, and nobody learns when', async () => {
  const browser = createBrowser(service.url);
  assert.ok(claims((await browser.signIn(MAYA)).id_token).auth_time);

  const callback = (await browser.authorize({ max_age: '' })) as URL;
  const identity = claims((await browser.redeem(callback)).id_token);
  assert.deepEqual([identity.email, identity.auth_time], [MAYA, undefined]);
});

test('a refresh token works once and brings the next one', async () => {
  const first = await createBrowser(service.url).signIn(MAYA);
  const second = (await (await refresh(service.url, first.refresh_token)).json()) as Tokens;

  assert.notEqual(second.refresh_token, first.refresh_token);
  assert.equal(claims(second.id_token).email, MAYA);
  assert.equal((await refresh(service.url, first.refresh_token)).status, 400);
});

test('an access token that has expired early is replaced by a refresh', async () => {
  const tokens = await createBrowser(service.url).signIn(MAYA);
  service.steer.expireAccessTokens();
  assert.equal((await ask(service.url, tokens, 'user/getMobileUserInfo')).status, 401);

  const next = (await (await refresh(service.url, tokens.refresh_token)).json()) as Tokens;
  assert.equal((await ask(service.url, next, 'user/getMobileUserInfo')).status, 200);
});

test('a refused refresh and a revoked token answer alike, but only the revoked one is gone', async () => {
  const tokens = await createBrowser(service.url).signIn(MAYA);

  service.steer.refuseRefresh();
  const refused = await refresh(service.url, tokens.refresh_token);
  assert.deepEqual([refused.status, await refused.json()], [400, { error: 'invalid_grant' }]);

  service.steer.refuseRefresh(false);
  const next = (await (await refresh(service.url, tokens.refresh_token)).json()) as Tokens;
  assert.equal((await revoke(service.url, next.refresh_token)).status, 200);
  assert.equal((await refresh(service.url, next.refresh_token)).status, 400);
});

test('the app can ask for the page that creates an account', async () => {
  const browser = createBrowser(service.url);
  const page = (await browser.authorize({
    acr_values: 'redirectToCreateAccount:true',
  })) as Response;
  const callback = (await browser.follow(page.url, {
    action: 'create',
    firstName: 'Nell',
    lastName: 'Ward',
    email: 'nell.ward@example.org',
    password: 'secret',
  })) as URL;

  const user = await ask(service.url, await browser.redeem(callback), 'user/getMobileUserInfo');
  assert.equal(((await user.json()) as { firstName: string }).firstName, 'Nell');
});

test('people stay signed in when the service is started anew', async (t) => {
  const signInsFile = join(mkdtempSync(join(tmpdir(), 'service-')), 'sign-ins.json');
  const earlier = await startService({ signInsFile });
  const { refresh_token } = await createBrowser(earlier.url).signIn(MAYA);
  await earlier.close();

  const later = await startService({ signInsFile });
  t.after(() => later.close());
  assert.equal((await refresh(later.url, refresh_token)).status, 200);
});

const claims = (token: string): Record<string, unknown> =>
  JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
