import { act, renderHook } from '@testing-library/react';
import {
  askPatiently,
  askWithoutGivingUp,
  forgetWaits,
  noteAnswer,
  useOverdueWait,
} from './patience';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());
afterEach(forgetWaits);

/** A service that answers after so many seconds, and somebody who presses "Retry" whenever it's offered. */
async function waitFor(answerSeconds: number, ask = askPatiently) {
  const start = Date.now();
  const seconds = () => Math.round((Date.now() - start) / 1000);
  const presses: number[] = [];
  const { result, unmount } = renderHook(useOverdueWait);
  let inAfter: number | undefined;
  let longestSilence = 0;
  let silence = 0;

  const answer = ask(
    (signal) =>
      new Promise<void>((resolve, reject) => {
        setTimeout(resolve, answerSeconds * 1000);
        signal.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  ).then(() => {
    inAfter = seconds();
  });
  while (inAfter === undefined && seconds() < 600) {
    await act(() => jest.advanceTimersByTimeAsync(1000));
    silence = result.current ? 0 : silence + 1;
    longestSilence = Math.max(longestSilence, silence);
    const tryAgain = result.current?.tryAgain;
    if (!tryAgain) continue;
    presses.push(seconds());
    act(tryAgain);
  }
  await answer;
  expect(result.current).toBeUndefined();
  unmount();
  return { presses, inAfter, longestSilence };
}

test.each([
  { answerSeconds: 4, presses: [], inAfter: 4 },
  { answerSeconds: 8, presses: [5], inAfter: 13 },
  { answerSeconds: 30, presses: [5, 15, 35], inAfter: 65 },
  { answerSeconds: 59, presses: [5, 15, 35, 75], inAfter: 134 },
])(
  'whoever presses "Retry" whenever it is offered gets an answer that takes $answerSeconds s',
  async ({ answerSeconds, presses, inAfter }) => {
    const wait = await waitFor(answerSeconds);
    expect(wait).toMatchObject({ presses, inAfter });
    // Told what they wait for, also while there is nothing to press.
    expect(wait.longestSilence).toBeLessThanOrEqual(5);
  },
);

test('what waits in line behind other questions is not given up while those are answered', async () => {
  const before = Date.now();
  for (const seconds of [8, 14]) setTimeout(() => noteAnswer(before), seconds * 1000);
  // It would be offered at 15 otherwise.
  expect(await waitFor(18)).toMatchObject({ presses: [5], inAfter: 23 });
  setTimeout(() => noteAnswer(Date.now()), 1000);
  forgetWaits();
  expect(await waitFor(8)).toMatchObject({ presses: [5], inAfter: 13 });
});

test('nobody comes in later for having pressed', async () => {
  const wait = await waitFor(30, askWithoutGivingUp);
  expect(wait).toMatchObject({ presses: [5, 15], inAfter: 30 });
});

test('a connection that is gone without a word is given up for the next try, and the failure of one isn’t told', async () => {
  const answers = [new Promise<string>(() => {}), Promise.reject(new Error('503')), 'in'];
  const { result, unmount } = renderHook(useOverdueWait);
  const answer = askWithoutGivingUp(async () => answers.shift() as string);
  for (const seconds of [5, 10]) {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    act(() => result.current?.tryAgain?.());
  }
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(await answer).toBe('in');
  unmount();
});

test.each([8, 12, 25])(
  'nobody is led to give up the next answer of a service that took %s s for the one before',
  async (seconds) => {
    await waitFor(seconds, askWithoutGivingUp);
    expect(await waitFor(seconds)).toMatchObject({ presses: [], inAfter: seconds });
  },
);
