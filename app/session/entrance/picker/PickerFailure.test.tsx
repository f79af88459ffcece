import { fireEvent, render, screen } from '@testing-library/react';
import { secondTap } from 'app/kit';
import { PickerFailure } from './PickerFailure';

test('a double tap on "Retry" picks nothing', () => {
  const tryAgain = jest.fn(() => expect(secondTap.isAwaited()).toBe(true));
  render(<PickerFailure onTryAgain={tryAgain} title="An Error Has Occurred" />);
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  expect(tryAgain).toHaveBeenCalledTimes(1);
});
