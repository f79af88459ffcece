import { act, fireEvent, render, screen } from '@testing-library/react';
import { CONNECTION_NOTICE_GONE_EVENT, eventEmitter } from 'app/foundation/appEvents';
import { useState } from 'react';
import { BasicButton } from '../buttons/BasicButton';
import { FailedPage } from './FailedPage';

test.each([
  ['what could not be loaded is asked for', undefined, 1],
  ['a page whose button leads elsewhere stays', 'Back', 0],
])('once the connection is back, %s', async (_what, buttonTitle, times) => {
  const onRetry = jest.fn();
  render(<FailedPage buttonTitle={buttonTitle} message="No connection." onRetry={onRetry} />);
  await act(async () => eventEmitter.emit(CONNECTION_NOTICE_GONE_EVENT));
  expect(onRetry).toHaveBeenCalledTimes(times);
});

test('a double tap on "Retry" doesn’t press what comes into its place', () => {
  const open = jest.fn();
  function Shifts() {
    const [isLoaded, setIsLoaded] = useState(false);
    if (isLoaded) return <BasicButton onPress={open} title="Night shift" />;
    return <FailedPage message="No connection." onRetry={() => setIsLoaded(true)} />;
  }
  render(<Shifts />);
  for (const name of ['Retry', 'Night shift']) {
    fireEvent.click(screen.getByRole('button', { name }), { clientX: 50, clientY: 50 });
  }
  expect(open).not.toHaveBeenCalled();
});
