import { TIMED_OUT } from 'app/foundation/errors';

const TEST_HOST = 'https://developer.test';
const SECONDS = 60;

/** Each is rejected with nobody to handle it, to see what the app makes of it. */
export const TEST_REJECTIONS: [title: string, makeReason: () => unknown][] = [
  ['Throw Unhandled Promise Rejection', () => new Error('This is an unhandled promise rejection')],
  ['Throw API Timeout Error', timeout],
  [
    'Throw API Error (400)',
    () =>
      refusal(400, 'Bad Request', '/devOptions/400?CompanyKey=fakeCompanyKey&TaskKey=fakeTaskKey'),
  ],
  ['Throw API Error (401)', () => refusal(401, 'Unauthorized', '/devOptions/401')],
  ['Throw API Error (403)', () => refusal(403, 'Forbidden', '/devOptions/403')],
  ['Throw API Error (404)', () => refusal(404, 'Unavailable', '/devOptions/404')],
  ['Throw API Error (500)', () => refusal(500, 'Internal Server Error')],
];

function refusal(status: number, reason: string, path?: string) {
  const response = new Response(`This is an API error: ${reason}`, { status });
  return path ? withAddress(response, path) : response;
}

function timeout() {
  const statusText = `${TIMED_OUT} after ${SECONDS} seconds`;
  return withAddress({ status: -1, statusText }, '/devOptions/timeout');
}

/** Answers of the network have theirs built in: it can't be assigned, and isn't listed. */
const withAddress = (failure: object, path: string) =>
  Object.defineProperty(failure, 'url', { value: TEST_HOST + path });
