/** A phone whose screen the app has for itself. */
export const NO_NOTCH = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/** A token as the identity provider makes it; the app never reads the signature. */
export function makeToken(claims: Record<string, unknown> & { minutesLeft?: number }): string {
  const { minutesLeft, ...rest } = claims;
  const exp = minutesLeft === undefined ? undefined : Date.now() / 1000 + minutesLeft * 60;
  const encode = (part: object) => Buffer.from(JSON.stringify(part), 'utf8').toString('base64url');
  return `${encode({ alg: 'none' })}.${encode({ exp, ...rest })}.signature`;
}

export interface Call {
  /** Method and path, such as "GET /features". */
  route: string;
  url: URL;
  headers: Headers;
  body: string;
  signal: AbortSignal;
}

type Answer = Response | Promise<Response>;

export const json = (body: unknown, status = 200) => new Response(JSON.stringify(body), { status });

const IDENTITY = 'https://identity.test';

const DISCOVERY = {
  authorization_endpoint: `${IDENTITY}/authorize`,
  token_endpoint: `${IDENTITY}/token`,
  revocation_endpoint: `${IDENTITY}/revoke`,
};

/** Without them nobody gets into a company. */
const OWN_RECORDS: Record<string, object> = {
  'GET /user/staff': { StaffMemberKey: 'own' },
  'GET /user/profile/selected': { UserProfileKey: 'own' },
};

/**
 * Stands in for every server that the app talks to. A route without an answer of its own gets an
 * empty record; what was asked is kept in order.
 */
export function answerCalls(answers: Record<string, (call: Call) => Answer> = {}) {
  const calls: Call[] = [];
  const callsTo = (route: string) => calls.filter((call) => call.route === route);

  globalThis.fetch = async (input, init) => {
    // As on phones, nobody tells that a form is one unless the app does.
    const body = init?.body instanceof URLSearchParams ? String(init.body) : init?.body;
    const request = new Request(input, { ...init, body });
    const url = new URL(request.url);
    const route = `${request.method} ${url.pathname}`;
    if (url.pathname.endsWith('openid-configuration')) return json(DISCOVERY);

    const { headers, signal } = request;
    const call = { route, url, headers, body: await request.text(), signal };
    calls.push(call);
    return answers[route]?.(call) ?? json(OWN_RECORDS[route] ?? {});
  };

  return { calls, callsTo, routes: () => calls.map((call) => call.route) };
}

/** After a lost answer the app looks or asks several times, seconds apart: here one right after the other. */
export function lookWithoutPauses() {
  const pauses = [1000, 1500, 2000, 3000];
  const { setTimeout } = globalThis;
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation((run, ms = 0) => setTimeout(run, pauses.includes(ms) ? 0 : ms));
}

/** A service that makes a change only after its answer was lost, and refuses it from then on. */
export function answerLate() {
  let tries = 0;
  return () => {
    tries += 1;
    return tries === 1
      ? new Response('', { status: 504 })
      : json({ ModelState: { '': ['This has been decided already.'] } }, 400);
  };
}
