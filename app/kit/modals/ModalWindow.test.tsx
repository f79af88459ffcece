import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useBackPress } from 'app/platform/device/useBackPress';
import { useState } from 'react';
import { DozaraModal } from './DozaraModal';

const leavePage = jest.fn();

function Page() {
  const [isOpen, setIsOpen] = useState(false);
  useBackPress(true, leavePage, { isPage: true });
  return (
    <>
      <button aria-label="Open" onClick={() => setIsOpen(true)} type="button" />
      <input aria-label="PIN" />
      <DozaraModal accessibilityLabel="Days" isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <input aria-label="Day" />
      </DozaraModal>
    </>
  );
}

const pin = () => screen.getByRole('textbox', { name: 'PIN' });

test.each([
  ['Escape', () => fireEvent.keyDown(document.body, { key: 'Escape' })],
  ['"Back"', () => fireEvent.popState(window)],
])('%s closes the dialog alone, and the keys are where they were', async (_, press) => {
  render(<Page />);
  const opener = screen.getByRole('button', { name: 'Open' });
  act(() => opener.focus());
  fireEvent.click(opener);
  expect(document.activeElement).toBe(screen.getByRole('dialog', { name: 'Days' }));

  act(() => screen.getByRole('textbox', { name: 'Day' }).focus());
  press();
  await waitFor(() => expect(screen.queryByRole('textbox', { name: 'Day' })).toBeNull());
  expect(leavePage).not.toHaveBeenCalled();
  expect(document.activeElement).toBe(opener);
});

test('what has taken the keys before a dialog is gone keeps them', () => {
  render(<Page />);
  fireEvent.click(screen.getByRole('button', { name: 'Open' }));
  act(() => pin().focus());
  fireEvent.popState(window);
  expect(document.activeElement).toBe(pin());
});
