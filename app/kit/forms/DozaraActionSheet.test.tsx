import { fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { DozaraActionSheet } from './DozaraActionSheet';

test('of several choices, the current one says so, and the space bar chooses another', async () => {
  const onPressItem = jest.fn();
  const onClose = jest.fn();
  const options = [
    { label: 'By Staff', value: 1, isSelected: true },
    { label: 'By Task', value: 2, isSelected: false },
    { label: 'Refresh', value: 3 },
  ];
  render(
    <DozaraActionSheet isOpen onClose={onClose} onPressItem={onPressItem} options={options} />,
  );
  screen.getByRole('radio', { name: 'By Staff', checked: true });
  screen.getByRole('radio', { name: 'By Task', checked: false }).focus();
  await userEvent.keyboard(' ');
  fireEvent.click(screen.getByRole('button', { name: 'Refresh' }));
  expect(onPressItem.mock.calls).toEqual([[options[1]], [options[2]]]);
  expect(onClose).toHaveBeenCalledTimes(2);
});
