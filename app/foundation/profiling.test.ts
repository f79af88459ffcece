import { DozaraConfig } from './config';
import { profilingDataCollector as collector } from './profiling';

beforeEach(() => {
  collector.clearTimers();
  Object.assign(DozaraConfig, { environment: 'dev' });
  jest.useFakeTimers();
  jest
    .spyOn(console, 'warn')
    .mockReset()
    .mockImplementation(() => {});
});

test.each([
  ['two spans', ['start', 40, 'stop', 'start', 10, 'stop'], { ms: 50, count: 4 }, 0],
  ['a start that was never stopped', ['start', 7, 'start', 5, 'stop'], { ms: 5, count: 3 }, 1],
  ['a stop without a start', [5, 'stop'], { ms: 0, count: 1 }, 0],
  ['renders', ['addCount', 'addCount', 'addCount', 'render'], { ms: 12, count: 4 }, 0],
  ['nothing', [], { ms: 0, count: 0 }, 1],
] as const)('sums up %s', (_name, steps, expected, warnings) => {
  for (const step of steps) {
    if (typeof step === 'number') jest.advanceTimersByTime(step);
    else if (step === 'render') collector.profileComponent('list', 'update', 12);
    else collector[step]('list');
  }
  expect(collector.report('list')).toEqual({ tag: 'list', ...expected });
  expect(console.warn).toHaveBeenCalledTimes(warnings);
});

test('does nothing outside development', () => {
  Object.assign(DozaraConfig, { environment: 'prod' });
  collector.start('list');
  expect(collector.timings.size).toBe(0);
  expect(collector.report('list')).toBeUndefined();
  expect(collector.reportAll()).toBeUndefined();
});
