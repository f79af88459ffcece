import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { ModalContainer } from 'app/kit';
import { useScreenQuestion } from './useScreenQuestion';

let ask: ReturnType<typeof useScreenQuestion>;

function Page() {
  ask = useScreenQuestion();
  return null;
}

test('two taps ask one question, and the next one asks again', async () => {
  render(
    <ModalContainer isGlobal>
      <Page />
    </ModalContainer>,
  );
  const answers = await act(async () => [ask('Send File?'), ask('Send File?')]);
  await userEvent.click(await screen.findByText('OK'));
  expect(await Promise.all(answers)).toEqual([true, false]);
  expect(screen.queryByText('Send File?')).toBeNull();

  await act(async () => void ask('Send File?'));
  await screen.findByText('Send File?');
});
