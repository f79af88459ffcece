import { tellOnceSure } from './secondQuestion';

const AWAY = [false, false];
const ASKING = [true, null];
const SILENT = [true, false];
const GOOD = [true, true];

afterEach(() => jest.useRealTimers());

test.each([
  ['one lost answer', [GOOD, SILENT, ASKING, GOOD], [GOOD, GOOD], 1],
  ['two lost answers', [GOOD, SILENT, ASKING, SILENT], [GOOD, SILENT], 1],
  ['no network', [GOOD, AWAY], [GOOD, AWAY], 0],
  ['no network any more', [GOOD, SILENT, AWAY], [GOOD, AWAY], 1],
  ['a service known to be silent', [SILENT, SILENT, ASKING, SILENT], [SILENT, ASKING, SILENT], 1],
])('%s', (_, heard, told, questions) => {
  jest.useFakeTimers();
  const tell = jest.fn();
  const askAgain = jest.fn();
  const { hear } = tellOnceSure(
    ({ isConnected, isInternetReachable }) => tell([isConnected, isInternetReachable]),
    askAgain,
  );
  for (const [isConnected = null, isInternetReachable = null] of heard) {
    hear({ isConnected, isInternetReachable });
  }
  jest.runAllTimers();
  expect(tell.mock.calls.flat()).toEqual(told);
  expect(askAgain).toHaveBeenCalledTimes(questions);
});

test('a second question without an answer is waited for, but not for ever', () => {
  jest.useFakeTimers();
  const tell = jest.fn();
  tellOnceSure(tell, () => {}).hear({ isConnected: true, isInternetReachable: false });
  jest.advanceTimersByTime(4999);
  expect(tell).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(tell).toHaveBeenCalledTimes(1);
});
