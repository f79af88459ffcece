import assert from 'node:assert/strict';
import { after, before, beforeEach } from 'node:test';
import { keyOf } from '../hospital/keys.ts';
import { type Service, startService } from '../server.ts';
import { ask, createBrowser, type Tokens } from './browser.ts';

export const NORTHFIELD = keyOf('company', 1);

/** A service for the tests of one file, as new for each, with people of Northfield General who ask it. */
export function serveNorthfield(clock = '2027-03-10T15:30:00Z') {
  let service: Service;
  const signIns = new Map<string, Promise<Tokens>>();

  before(async () => {
    service = await startService({ clock });
  });
  beforeEach(() => service.steer.reset());
  after(() => service.close());

  function signIn(email: string): Promise<Tokens> {
    const tokens = signIns.get(email) ?? createBrowser(service.url).signIn(email);
    signIns.set(email, tokens);
    return tokens;
  }
  /** With a body as POST. */
  const askAs = async (
    email: string,
    path: string,
    question: { body?: unknown; headers?: Record<string, string> } = {},
  ) => ask(service.url, await signIn(email), path, { ...question, companyKey: NORTHFIELD });

  /** What is answered: a refusal fails the test. */
  async function call<Answer>(
    email: string,
    path: string,
    body?: object,
    headers?: Record<string, string>,
  ): Promise<Answer> {
    const sign = path.includes('?') ? '&' : '?';
    const address = `${path}${sign}CompanyKey=${NORTHFIELD}`;
    const answer = await askAs(email, address, { body, headers });
    const text = await answer.text();
    assert.ok(answer.ok, `${path}: ${answer.status} ${text}`);
    return (text ? JSON.parse(text) : undefined) as Answer;
  }

  return {
    get url() {
      return service.url;
    },
    get steer() {
      return service.steer;
    },
    signIn,
    ask: askAs,
    call,
    /** The keys of somebody's shifts on a day. */
    async shiftsOf(email: string, date: string) {
      const day = `StartDate=${date}&EndDate=${date}&ScheduleListMode=0`;
      const { items } = await call<{ items: { key: string }[] }>(email, `schedule?${day}`);
      return items.map(({ key }) => key);
    },
  };
}
