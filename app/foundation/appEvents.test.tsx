import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { eventEmitter, REFRESH_SCHEDULE_EVENT, useEventListener } from './appEvents';

function Counter({ step }: { step: number }) {
  const [count, setCount] = useState(0);
  useEventListener(REFRESH_SCHEDULE_EVENT, (factor) => setCount(count + step * factor));
  return <output>{count}</output>;
}

test('an event reaches the latest handler of a mounted component, and none after it has gone', () => {
  const { rerender, unmount } = render(<Counter step={1} />);
  act(() => eventEmitter.emit(REFRESH_SCHEDULE_EVENT, 1));
  rerender(<Counter step={10} />);
  act(() => eventEmitter.emit(REFRESH_SCHEDULE_EVENT, 2));
  expect(screen.getByRole('status').textContent).toBe('21');

  unmount();
  expect(eventEmitter.emit(REFRESH_SCHEDULE_EVENT, 1)).toBe(false);
});
