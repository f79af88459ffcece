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
  return {
    get url() {
      return service.url;
    },
    get steer() {
      return service.steer;
    },
    signIn,
    /** With a body as POST. */
    ask: async (
      email: string,
      path: string,
      question: { body?: unknown; headers?: Record<string, string> } = {},
    ) => ask(service.url, await signIn(email), path, { ...question, companyKey: NORTHFIELD }),
  };
}
