import { createHash, randomBytes } from 'node:crypto';
import { PASSWORD } from '../accounts.ts';

const REDIRECT = 'dozara://identity/callback';

export type Tokens = {
  access_token: string;
  refresh_token: string;
  id_token: string;
  expires_in: number;
};

/** Goes through the sign-in pages as a browser would, and keeps the cookies between two sign-ins. */
export function createBrowser(url: string) {
  const cookies = new Map<string, string>();
  const verifier = randomBytes(32).toString('base64url');

  async function open(address: string, form?: Record<string, string>) {
    const response = await fetch(new URL(address, url), {
      method: form ? 'POST' : 'GET',
      body: form && new URLSearchParams(form),
      headers: { cookie: [...cookies].map((pair) => pair.join('=')).join('; ') },
      redirect: 'manual',
    });
    for (const cookie of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = cookie.match(/^([^=]+)=([^;]*)/) ?? [];
      cookies.set(name, value);
    }
    return response;
  }

  /** Follows redirects up to a page, or to the address that leads back to the app. */
  async function follow(address: string, form?: Record<string, string>): Promise<Response | URL> {
    const response = await open(address, form);
    const next = response.headers.get('location');
    if (!next) return response;
    return next.startsWith('http') || next.startsWith('/') ? follow(next) : new URL(next);
  }

  return {
    follow,
    submit: (page: Response, email: string) => follow(page.url, { email, password: PASSWORD }),
    /** The sign-in page, or the way back to the app; an empty parameter is left out. */
    authorize(parameters: Record<string, string> = {}) {
      const query = new URLSearchParams({
        client_id: 'dozara-mobile',
        response_type: 'code',
        redirect_uri: REDIRECT,
        scope: 'openid email profile offline_access mobile_api',
        max_age: '0',
        acr_values: '',
        state: 'state',
        nonce: 'nonce',
        code_challenge: createHash('sha256').update(verifier).digest('base64url'),
        code_challenge_method: 'S256',
      });
      for (const [name, value] of Object.entries(parameters)) {
        if (value) query.set(name, value);
        else query.delete(name);
      }
      return follow(`/identity/auth?${query}`);
    },
    async signIn(email: string): Promise<Tokens> {
      const page = (await this.authorize()) as Response;
      const callback = (await this.submit(page, email)) as URL;
      return this.redeem(callback);
    },
    async redeem(callback: URL): Promise<Tokens> {
      const response = await token(url, {
        grant_type: 'authorization_code',
        code: callback.searchParams.get('code') ?? '',
        redirect_uri: REDIRECT,
        code_verifier: verifier,
      });
      return response.json() as Promise<Tokens>;
    },
  };
}

export const refresh = (url: string, refreshToken: string) =>
  token(url, { grant_type: 'refresh_token', refresh_token: refreshToken });

export const revoke = (url: string, refreshToken: string) =>
  send(`${url}/identity/token/revocation`, { token: refreshToken });

/** A call of the JSON interface as the app makes it, with a body as POST. */
export const ask = (
  url: string,
  tokens: Tokens,
  path: string,
  {
    companyKey,
    body,
    headers,
  }: { companyKey?: string; body?: unknown; headers?: Record<string, string> } = {},
) =>
  fetch(`${url}/api/${path}`, {
    method: body ? 'POST' : 'GET',
    body: body ? JSON.stringify(body) : undefined,
    headers: {
      Authorization: `Bearer ${tokens.access_token}`,
      'Content-Type': 'application/json',
      ...(companyKey && { 'X-Dozara-CompanyKey': companyKey }),
      ...headers,
    },
  });

const token = (url: string, form: Record<string, string>) => send(`${url}/identity/token`, form);

const send = (address: string, form: Record<string, string>) =>
  fetch(address, {
    method: 'POST',
    headers: { authorization: `Basic ${btoa('dozara-mobile:')}` },
    body: new URLSearchParams({ client_id: 'dozara-mobile', ...form }),
  });
