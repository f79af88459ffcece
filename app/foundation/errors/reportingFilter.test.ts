import { DozaraConfig } from '../config';
import {
  ApiError,
  getHashCodeFromString,
  NativeError,
  ResumeError,
  shouldReportErrorToBugsnag,
  UnhandledPromiseRejectionError,
} from './index';

const apiError = (status: number, path: string) =>
  new ApiError({ status, url: `https://service.test${path}` });

test.each([
  ['a refused call', apiError(400, '/schedule'), 'prod', true],
  ['a server failure', apiError(500, '/schedule'), 'dev', true],
  ['a call to nowhere', apiError(404, '/schedule'), 'dev', false],
  ['a busy server', apiError(503, '/schedule'), 'prod', false],
  ['refused switches', apiError(400, '/features'), 'dev', false],
  ['a failed probe', apiError(500, '/api/appInfo/ping'), 'prod', false],
  ['a failed probe in its other spelling', apiError(500, '/appinfo/ping'), 'prod', false],
  ['a resume that was given up', new ResumeError('Locked'), 'dev', false],
  ['a rejection in development', new UnhandledPromiseRejectionError('No'), 'dev', true],
  [
    'a rejection in no known environment',
    new UnhandledPromiseRejectionError('No'),
    undefined,
    true,
  ],
  ['a rejection in production', new UnhandledPromiseRejectionError('No'), 'prod', false],
  ['a rejection in staging', new UnhandledPromiseRejectionError('No'), 'staging', false],
  ['an error of the phone', new NativeError(new Error('No')), 'prod', true],
  ['a text', 'No', 'sandbox', true],
])('%s is reported or not', (_name, error, environment, isReported) => {
  Object.assign(DozaraConfig, { environment });
  expect(shouldReportErrorToBugsnag(error)).toBe(isReported);
});

test.each([
  ['', '0'],
  ['abc', '96354'],
  ['ApiError:500:/schedule', '-1293400779'],
])('the hash of "%s" is %s', (text, hash) => {
  expect(getHashCodeFromString(text)).toBe(hash);
});

test.each([
  ['its own address', 'https://service.test/schedule?name=Ann', undefined, '/schedule'],
  ['an address given beside it', '', 'https://service.test/schedule', '/schedule'],
  ['no address', '', undefined, ''],
  ['an address that is none', '', 'schedule', 'InvalidURL'],
])('a failed call with %s is grouped by status and path', (_name, url, givenUrl, urlPath) => {
  const error = new ApiError({ status: 500, url }, givenUrl, 'GET');
  expect(error.urlPath).toBe(urlPath);
  expect(error.groupingHash).toBe(
    getHashCodeFromString(urlPath ? `ApiError:500:${urlPath}` : 'ApiError:500'),
  );
  expect(JSON.stringify([error, error.message])).not.toContain('Ann');
});
