import { plainStorage } from 'app/platform/device/plainStorage';
import {
  API_ERROR_EVENT,
  eventEmitter,
  INSUFFICIENT_STORAGE_EVENT,
  UNAUTHORIZED_ACCESS_EVENT,
} from '../appEvents';
import { DozaraConfig } from '../config';
import { LocalStorageSections, retrieveDataInLocalStorage } from '../localStorage';
import { configureLogging } from '../log';
import {
  ApiError,
  handleUnhandledRejection,
  NativeError,
  ResumeError,
  registerGlobalErrorHandler,
} from './index';

const EVENTS = [API_ERROR_EVENT, UNAUTHORIZED_ACCESS_EVENT, INSUFFICIENT_STORAGE_EVENT];
const emitted: string[] = [];

beforeAll(() => {
  configureLogging();
  for (const name of EVENTS) eventEmitter.on(name, () => emitted.push(name));
});

beforeEach(() => {
  emitted.length = 0;
  localStorage.clear();
  globalThis.dozaraTwins = undefined;
  Object.assign(DozaraConfig, { environment: 'prod' });
});

async function outcome() {
  await new Promise((resolve) => setTimeout(resolve));
  const reports = (globalThis.dozaraTwins?.calls ?? []).map(({ detail }) => detail);
  const lastCrash = await retrieveDataInLocalStorage(LocalStorageSections.LastCrash);
  return { emitted, reports, isCrash: lastCrash !== null };
}

// On phones the answer of `fetch` has the shape of a response, but not its class.
const response = (status: number, path: string) => ({
  status,
  url: `https://service.test/${path}`,
  json: async () => ({ Message: 'Ann Lee' }),
});
const report = (context: string) => expect.objectContaining({ context, unhandled: true });
const nativeError = (code: number) => new Error(`Error Domain=NSCocoaErrorDomain Code=${code}`);

test.each([
  ['a dismissed alert', null, [], [], false],
  ['nothing at all', undefined, [], [], false],
  ['a server failure', response(500, 'schedule'), [API_ERROR_EVENT], [report('ApiError')], true],
  ['a busy server', response(503, 'schedule'), [API_ERROR_EVENT], [], true],
  ['a refused call', response(400, 'features'), [API_ERROR_EVENT], [], true],
  ['a conflict', response(409, 'schedule'), [API_ERROR_EVENT], [], true],
  ['an outdated token', response(401, 'schedule'), [UNAUTHORIZED_ACCESS_EVENT], [], true],
  ['an outdated token of the device', response(401, 'device'), [], [], true],
  ['a failed update check', response(500, 'appInfo/version'), [], [], true],
  ['a lost connection', new ApiError({ status: -1 }), [API_ERROR_EVENT], [], false],
  ['a call given up', new ApiError({ status: -1, isUnwanted: true }), [], [], false],
  ['a resume that was given up', new ResumeError('Locked'), [], [], false],
  ['an error of the phone', nativeError(4), [], [report('NativeError')], true],
  ['a full phone', nativeError(640), [INSUFFICIENT_STORAGE_EVENT], [report('NativeError')], false],
  ['an error in production', new Error('No'), [], [], true],
])('%s', async (_name, reason, events, reports, isCrash) => {
  handleUnhandledRejection(1, reason);
  expect(await outcome()).toEqual({ emitted: events, reports, isCrash });
});

test('in development a rejection is reported by its kind and keys', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  Object.assign(DozaraConfig, { environment: 'dev' });
  handleUnhandledRejection(7, { status: 422, data: { name: 'Ann Lee' } });

  const { reports } = await outcome();
  expect(reports).toEqual([
    expect.objectContaining({
      context: 'UnhandledPromiseRejectionError',
      severity: 'warning',
      metadata: expect.objectContaining({ 'Promise Rejection': { id: 7 } }),
    }),
  ]);
  expect(JSON.stringify(reports)).not.toContain('Ann');
  expect(JSON.stringify(reports)).toContain('422');
});

test('what nobody catches arrives, also while the disk refuses to remember the crash', async () => {
  jest.spyOn(plainStorage, 'setItem').mockRejectedValue(new Error('Disk full'));
  registerGlobalErrorHandler();

  window.dispatchEvent(new ErrorEvent('error', { error: new NativeError(new Error('Thrown')) }));
  const rejection = new Event('unhandledrejection', { cancelable: true });
  window.dispatchEvent(Object.assign(rejection, { reason: response(500, 'schedule') }));

  const { reports } = await outcome();
  expect(reports).toEqual([report('NativeError'), report('ApiError')]);
});
