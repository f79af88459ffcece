import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import {
  DetailsList,
  DetailsListDate,
  DetailsListRowLabel,
  DetailsListText,
  ModalContainer,
} from '..';

const row = (text: string, value: string, more: object = {}) => ({
  key: text,
  labelRenderer: DetailsListRowLabel,
  labelProps: { text },
  valueRenderer: DetailsListText,
  valueProps: { text: value },
  ...more,
});

const ROWS = [
  row('Room', '12'),
  row('Stay', 'Hidden', { hideCondition: true }),
  row('Patient', 'Ann Lee', { isHiddenPhi: true }),
  row('Notes', 'None', { valueRenderer: undefined }),
  row('Date', 'None', { valueRenderer: DetailsListDate }),
];

const draw = (phiConfiguredRowProps?: { isEnhancedSecurity: boolean }) =>
  render(
    <ModalContainer isGlobal>
      <DetailsList data={ROWS} phiConfiguredRowProps={phiConfiguredRowProps} />
    </ModalContainer>,
  );

test('rows keep their order, and what is hidden stays hidden whatever was sent', () => {
  const { container } = draw();
  expect(container.textContent).toBe('Room12Patient******NotesDate');
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  ['the screen that reveals it', true],
  ['the administrator', false],
])('a press on hidden data leads to %s', async (_, isEnhancedSecurity) => {
  const reveal = jest.fn();
  eventEmitter.on(REVEAL_HIDDEN_DATA_EVENT, reveal);
  draw({ isEnhancedSecurity });
  await userEvent.click(screen.getByRole('button', { name: /Patient/ }));
  expect(reveal).toHaveBeenCalledTimes(isEnhancedSecurity ? 1 : 0);
  expect(screen.queryAllByText(/reach out to your administrator/)).toHaveLength(
    isEnhancedSecurity ? 0 : 1,
  );
  eventEmitter.off(REVEAL_HIDDEN_DATA_EVENT, reveal);
});
