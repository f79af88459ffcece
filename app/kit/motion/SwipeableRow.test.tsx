import { act, render, screen } from '@testing-library/react';
import { DozaraText } from '../text/DozaraText';
import { ArchivableRow } from './ArchivableRow';

test('a list may use the row again: the button that had the focus does nothing to another record', () => {
  const onMove = jest.fn();
  const row = (key: number) => (
    <ArchivableRow isInArchive={false} itemKey={key} onMove={() => onMove(key)}>
      <DozaraText>{`Record ${key}`}</DozaraText>
    </ArchivableRow>
  );
  const { rerender } = render(row(1));
  const button = () => screen.getByRole('button', { name: 'Archive' });

  act(() => button().focus());
  rerender(row(1));
  expect(document.activeElement).toBe(button());

  rerender(row(2));
  expect(document.activeElement).not.toBe(button());
  act(() => button().click());
  expect(onMove.mock.calls).toEqual([[2]]);
});
