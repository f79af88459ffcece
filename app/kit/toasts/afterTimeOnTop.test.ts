import { afterTimeOnTop } from './afterTimeOnTop';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a banner below another has its whole time once that is gone', () => {
  const gone: string[] = [];
  function show(name: string) {
    const leave = afterTimeOnTop(5000, () => {
      gone.push(name);
      leave();
    });
  }
  show('page not sent');
  jest.advanceTimersByTime(4000);
  show('message not sent');
  jest.advanceTimersByTime(5000);
  expect(gone).toEqual(['message not sent']);
  jest.advanceTimersByTime(4000);
  expect(gone).toEqual(['message not sent']);
  jest.advanceTimersByTime(1000);
  expect(gone).toEqual(['message not sent', 'page not sent']);
});
