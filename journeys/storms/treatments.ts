import { keyOf } from '../../service/hospital/keys.ts';
import type { Service } from '../../service/server.ts';
import type { Match } from '../../service/steer.ts';
import type { App } from '../support/app.ts';
import { keepOnItsWay } from '../support/onItsWay.ts';
import { hasPressed } from './finger.ts';

const NORTHFIELD_KEY = keyOf('company', 1);

/** May give what ends it once the person is back. */
type Treatment = (
  service: Service['steer'],
  call: Match & { path: string },
  app: App,
) => void | Promise<() => void>;

/** No other page can be read meanwhile. */
export const SLOW_QUESTIONS = 'waits for slow questions';

/** What becomes of the call that is to make a change. What the service puts off, it does seconds later. */
export const TREATMENTS: Record<string, Treatment> = {
  'is answered': () => {},
  'is answered late': (service, call) => service.hold(call),
  'is refused with 400': (service, call) => service.answer(call, 400, {}),
  'is refused with 409': (service, call) => service.answer(call, 409, {}),
  'has an old token': (service, call) => service.answer(call, 401),
  'fails with 500': (service, call) => service.answer(call, 500, {}),
  'fails with 503': (service, call) => service.answer(call, 503),
  'fails with 504': (service, call) => service.answer(call, 504),
  'fails with 500, but is done': (service, call) => service.lose(call, 1, { status: 500 }),
  'fails with 504, but is done': (service, call) => service.lose(call),
  'fails with 502, and is done late': (service, call) =>
    service.lose(call, 1, { status: 502, isLate: true }),
  'fails with 504, and is done late': (service, call) => service.lose(call, 1, { isLate: true }),
  // The browser itself sends a dropped call once more.
  'is cut off': (service, call) => service.drop(call, 2),
  'arrives late': (_service, { path }, app) => keepOnItsWay(app, path),
  'arrives late, and is refused': (service, call, app) => {
    service.answer(call, 400, {});
    return keepOnItsWay(app, call.path);
  },
  [SLOW_QUESTIONS]: async (_service, _call, app) => {
    const { promise, resolve } = Promise.withResolvers<void>();
    await app.page.route('**/api/**', async function waitIfAskedForIt(route) {
      const request = route.request();
      const isOfCompany = request.headers()['x-dozara-companykey'] === NORTHFIELD_KEY;
      const isQuestion = request.method() === 'GET' && isOfCompany;
      if (isQuestion && (await hasPressed(app))) await promise;
      await route.fallback();
    });
    return resolve;
  },
};
