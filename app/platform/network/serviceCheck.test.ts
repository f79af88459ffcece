import { createServiceCheck } from './serviceCheck';

const CHECK = {
  url: 'https://api.test/ping',
  secondsBetweenChecksWhileUnreachable: 5,
  secondsBetweenChecksWhileReachable: 300,
  timeoutInSeconds: 60,
};

const good = async () => new Response();
const lost = () => Promise.reject(new TypeError('The network connection was lost.'));
const refused = async () => new Response('', { status: 503 });
/** Until the caller gives it up. */
const silent = (signal: AbortSignal) =>
  new Promise<Response>((_, reject) => signal.addEventListener('abort', () => reject(lost)));

/** Notes after how many seconds the service was asked, and what was told then. */
async function watch(answers: ((signal: AbortSignal) => Promise<Response>)[], seconds: number) {
  jest.useFakeTimers();
  const start = Date.now();
  const events: string[] = [];
  const note = (event: string) => events.push(`${event} ${(Date.now() - start) / 1000}`);
  globalThis.fetch = (_, init) => {
    note('asked');
    return (answers.shift() ?? good)(init?.signal as AbortSignal);
  };
  const { askNow, stop } = createServiceCheck(CHECK, (isReachable) => note(`${isReachable}`));
  askNow();
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  stop();
  jest.useRealTimers();
  return events;
}

test.each([
  ['an answer', [], 300, ['asked 0', 'true 0', 'asked 300', 'true 300']],
  ['one lost answer', [lost], 0, ['asked 0', 'asked 0', 'true 0']],
  [
    'a service that is down for a while',
    [refused, refused, refused],
    10,
    ['asked 0', 'asked 0', 'false 0', 'asked 5', 'false 5', 'asked 10', 'true 10'],
  ],
  ['silence', [silent, silent], 65, ['asked 0', 'asked 60', 'false 65']],
])('%s', async (_, answers, seconds, events) => {
  expect(await watch(answers, seconds)).toEqual(events);
});

test('a service that is down for minutes is asked less often, and not by all phones at once when it is back', async () => {
  jest.useFakeTimers();
  let backAt = Number.POSITIVE_INFINITY;
  const ask = jest.fn(() => (Date.now() < backAt ? refused() : good()));
  globalThis.fetch = ask;
  const waits: number[] = [];
  const phones = Array.from({ length: 100 }, () =>
    createServiceCheck(CHECK, (isReachable) => isReachable && waits.push(Date.now() - backAt)),
  );
  for (const { askNow } of phones) askNow();
  await jest.advanceTimersByTimeAsync(300_000);
  expect(ask.mock.calls.length / phones.length).toBeLessThan(25);

  backAt = Date.now();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(waits).toHaveLength(phones.length);
  expect(waits.filter((wait) => wait < 5000).length).toBeLessThan(50);
  for (const { stop } of phones) stop();
  jest.useRealTimers();
});
