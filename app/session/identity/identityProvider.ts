import { DozaraConfig } from 'app/foundation/config';
import { ApiError, TIMED_OUT } from 'app/foundation/errors';
import { askPatiently, askWithoutGivingUp } from 'app/foundation/patience';
import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';
import { makeCallbackAddress, openSignInWindow } from 'app/platform/outside/authorization';
import { compareClocks, parseJwt } from 'app/session/auth';
import { AuthRequest } from 'expo-auth-session';
import { randomUUID } from 'expo-crypto';
import { isSignInBegun, keepBegunSignIn, takeBegunSignIn } from './begunSignIns';

const CLIENT_ID = 'dozara-mobile';
const SCOPES = ['openid', 'email', 'profile', 'offline_access', 'mobile_api'];
const TIMEOUT_SECONDS = 60;
/** With these the provider itself says no; whoever stands before it has others. */
const REFUSALS = [400, 401];
const OLDEST_SIGN_IN_SECONDS = 300;

const IDENTITY_CALLBACK_URL = makeCallbackAddress(DozaraConfig.scheme);

export interface Tokens {
  idToken?: string;
  accessToken?: string;
  refreshToken?: string;
}

/** The identity provider itself said no; a lost connection or a failing server is an `ApiError`. */
export class IdentityRefusal extends Error {
  constructor(readonly reason: string) {
    super(`The identity provider refused: ${reason}`);
    this.name = 'IdentityRefusal';
  }
}

/** The provider, or who stands before it, did answer, but can't help now. */
export class ProviderFailure extends ApiError {}

/**
 * Has the user sign in in the system browser. Gives nothing when they come back without an answer: it may still
 * come (`endSignIn`). `onReturn` is called when they are back: fetching the tokens may take a while from there.
 */
export async function signInWithBrowser(
  acrValues: string,
  onReturn: () => void,
): Promise<Tokens | undefined> {
  const signInWindow = openSignInWindow();
  const address = await askBrowser(acrValues, signInWindow).finally(signInWindow.close);
  onReturn();
  return address === undefined ? undefined : endSignIn(address);
}

/** Gives the address that the browser led back to. */
async function askBrowser(
  acrValues: string,
  signInWindow: ReturnType<typeof openSignInWindow>,
): Promise<string | undefined> {
  const endpoints = await askPatiently(discoverEndpoints);
  const [state, nonce] = [randomUUID(), randomUUID()];
  const request = new AuthRequest({
    clientId: CLIENT_ID,
    redirectUri: IDENTITY_CALLBACK_URL,
    scopes: SCOPES,
    state,
    extraParams: { max_age: '0', acr_values: acrValues, nonce },
  });
  await request.makeAuthUrlAsync(endpoints);
  await keepBegunSignIn({ state, nonce, codeVerifier: request.codeVerifier ?? '' });

  if (signInWindow.isClosed()) return undefined;
  isBrowserAsked = true;
  const result = await request.promptAsync(endpoints, signInWindow.options).finally(() => {
    isBrowserAsked = false;
  });
  return 'url' in result ? result.url : undefined;
}

/** While it is, it tells the answer itself. */
let isBrowserAsked = false;

/** Whether the address is the answer to a sign-in that began here, and that nobody waits for any more. */
export async function isLateAnswer(address: string): Promise<boolean> {
  const { page, answer } = readAnswer(address);
  if (isBrowserAsked || page !== IDENTITY_CALLBACK_URL) return false;
  return isSignInBegun(answer.get('state'));
}

function readAnswer(address: string) {
  const [page, query] = address.split(/[?#]/);
  return { page, answer: new URLSearchParams(query) };
}

/** With the address that the browser leads back to. Nothing: they changed their mind there. */
export async function endSignIn(address: string): Promise<Tokens | undefined> {
  const { page, answer } = readAnswer(address);
  if (page !== IDENTITY_CALLBACK_URL) throw new IdentityRefusal('redirect_mismatch');
  const signIn = await takeBegunSignIn(answer.get('state'));
  if (!signIn) throw new IdentityRefusal('state_mismatch');
  const refusal = answer.get('error');
  if (refusal === 'access_denied') return undefined;
  if (refusal) throw new IdentityRefusal(refusal);

  const grant = {
    grant_type: 'authorization_code',
    code: answer.get('code') ?? '',
    redirect_uri: IDENTITY_CALLBACK_URL,
    code_verifier: signIn.codeVerifier,
  };
  // A code counts once. Whoever presses "Retry" while a slow provider is at it still gets the first answer.
  const tokens = await askWithoutGivingUp(() => requestTokens(grant));
  if (parseJwt(tokens.idToken)?.nonce !== signIn.nonce) throw new IdentityRefusal('nonce_mismatch');
  if (!isFreshSignIn(tokens.idToken)) throw new IdentityRefusal('old_sign_in');
  return tokens;
}

/**
 * The address of the sign-in page can be changed in the browser: without `max_age` the provider lets in
 * whoever holds the phone, as the person who signed in there before.
 */
function isFreshSignIn(idToken?: string): boolean {
  const { iat, auth_time } = parseJwt(idToken) ?? {};
  return iat !== undefined && auth_time !== undefined && iat - auth_time <= OLDEST_SIGN_IN_SECONDS;
}

export function refreshTokens(refreshToken: string): Promise<Tokens> {
  return requestTokens({ grant_type: 'refresh_token', refresh_token: refreshToken });
}

export async function revokeToken(token: string): Promise<void> {
  const { revocationEndpoint } = await discoverEndpoints();
  const headers = { Authorization: `Basic ${btoa(`${CLIENT_ID}:`)}` };
  await call(revocationEndpoint, formOf({ token }, headers));
}

async function requestTokens(grant: Record<string, string>): Promise<Tokens> {
  const { tokenEndpoint } = await discoverEndpoints();
  const answer = await call(tokenEndpoint, formOf(grant), ['access_token']);
  compareClocks(answer.access_token);
  return {
    idToken: answer.id_token,
    accessToken: answer.access_token,
    refreshToken: answer.refresh_token,
  };
}

function formOf(fields: Record<string, string>, headers?: Record<string, string>): RequestInit {
  return {
    method: 'POST',
    // Browsers add it by themselves. Android doesn't, and the provider would refuse every sign-in.
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', ...headers },
    body: new URLSearchParams({ ...fields, client_id: CLIENT_ID }),
  };
}

interface Endpoints {
  authorizationEndpoint: string;
  tokenEndpoint: string;
  revocationEndpoint: string;
}

const ENDPOINT_FIELDS = ['authorization_endpoint', 'token_endpoint', 'revocation_endpoint'];

let discovered: Endpoints | undefined;

async function discoverEndpoints(signal?: AbortSignal): Promise<Endpoints> {
  if (!discovered) {
    const address = `${DozaraConfig.identityUrl}/.well-known/openid-configuration`;
    const answer = await call(address, { signal }, ENDPOINT_FIELDS);
    discovered = {
      authorizationEndpoint: answer.authorization_endpoint as string,
      tokenEndpoint: answer.token_endpoint as string,
      revocationEndpoint: answer.revocation_endpoint as string,
    };
  }
  return discovered;
}

type Answer = Record<string, string | undefined>;

/**
 * Without the expected fields it isn't the provider that answered, but some page on the way to it: a
 * failure like a lost connection. Nothing is expected of a revocation, whose answer is empty.
 */
function call(address: string, request?: RequestInit, expected: string[] = []): Promise<Answer> {
  const fail = (statusText: string) => new ApiError({ status: -1, statusText }, address);

  async function exchange() {
    const response = await fetch(address, request).catch((failure: Error) => {
      throw fail(failure.message);
    });
    const answer: Answer = (await response.json().catch(() => null)) ?? {};
    if (response.ok && expected.every((name) => answer[name])) return answer;
    if (REFUSALS.includes(response.status) && answer.error) throw new IdentityRefusal(answer.error);
    const statusText = `The identity provider answered ${response.status}`;
    throw new ProviderFailure({ status: -1, statusText }, address);
  }

  return PromiseWithTimeout((resolve, reject) => void exchange().then(resolve, reject), {
    timeoutInSeconds: TIMEOUT_SECONDS,
    onTimeout: (_resolve, reject) => reject(fail(TIMED_OUT)),
  });
}
