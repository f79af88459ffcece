import { fireEvent, render, screen } from '@testing-library/react';
import { eventEmitter, IDLE_TIMEOUT_EVENT } from 'app/foundation/appEvents';
import { restartIdleTimer } from 'app/foundation/idleTimer';
import { DozaraTextInput } from '..';

test('the app is not idle while somebody writes a long text', () => {
  jest.useFakeTimers();
  const onIdle = jest.fn();
  eventEmitter.on(IDLE_TIMEOUT_EVENT, onIdle);
  restartIdleTimer();
  render(<DozaraTextInput accessibilityLabel="Message" />);
  for (const value of ['T', 'Th', 'The']) {
    jest.advanceTimersByTime(299_000);
    fireEvent.change(screen.getByLabelText('Message'), { target: { value } });
  }
  expect(onIdle).not.toHaveBeenCalled();
  jest.useRealTimers();
});
