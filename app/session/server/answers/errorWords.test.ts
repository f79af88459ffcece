import { ApiError } from 'app/foundation/errors';
import { describeError, ErrorKind, getErrorKind } from './errorWords';

const answer = (status: number) => new Response(status === 204 ? null : 'unread', { status });

test.each([
  [
    'an older call without a connection',
    new ApiError({ status: -1, statusText: 'Network request failed' }),
    ErrorKind.Unreachable,
  ],
  [
    'an older call without an answer',
    new ApiError({ status: -1, statusText: 'API request timed out' }),
    ErrorKind.TimedOut,
  ],
  ['an older call that was refused', answer(400), ErrorKind.Invalid],
  ['an older call with an ended session', answer(401), ErrorKind.SignedOut],
  ['an older call to a broken service', answer(500), ErrorKind.ServiceFailed],
  [
    'a query without a connection',
    { status: 'FETCH_ERROR', error: 'TypeError' },
    ErrorKind.Unreachable,
  ],
  ['a query without an answer', { status: 'TIMEOUT_ERROR', error: '' }, ErrorKind.TimedOut],
  ['a query without rights', { status: 403, data: {} }, ErrorKind.Forbidden],
  ['a query for something gone', { status: 404, data: null }, ErrorKind.Missing],
  ['a query that came too late', { status: 409, data: {} }, ErrorKind.Conflict],
  [
    'a query with an unreadable failure',
    { status: 'PARSING_ERROR', originalStatus: 502, data: '<html>', error: '' },
    ErrorKind.ServiceFailed,
  ],
  ['anything else', new Error('boom'), ErrorKind.Unknown],
  ['nothing', undefined, ErrorKind.Unknown],
])('%s', (_name, error, kind) => {
  expect(getErrorKind(error)).toBe(kind);
  expect(describeError(error)).toMatch(/^[A-Z].*\.$/);
});
