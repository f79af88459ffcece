import { fireEvent, render, screen } from '@testing-library/react';
import { Log } from 'app/foundation/log';
import { DamageGuard } from './DamageGuard';

interface Shift {
  task?: { name: string };
}

const DAMAGED = 'Damaged';
const Row = ({ shift }: { shift: Shift }) => <p>{(shift.task as { name: string }).name}</p>;

const guarded = (shift: Shift) => (
  <DamageGuard
    instead={(tryAgain) => (
      <button onClick={tryAgain} type="button">
        {DAMAGED}
      </button>
    )}
    of={shift}
  >
    <Row shift={shift} />
  </DamageGuard>
);

test('a damaged record leaves its neighbours, is told of once, and gives way to a whole one', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const warn = jest.spyOn(Log, 'warn').mockImplementation(() => {});
  const damaged: Shift = {};
  const { rerender } = render(
    <>
      {guarded(damaged)}
      {guarded({ task: { name: 'Day' } })}
      {guarded({})}
    </>,
  );
  expect(document.body.textContent).toBe('DamagedDayDamaged');
  expect(warn).toHaveBeenCalledTimes(1);

  rerender(guarded({ task: { name: 'Night' } }));
  expect(document.body.textContent).toBe('Night');

  rerender(guarded(damaged));
  damaged.task = { name: 'Mended' };
  fireEvent.click(screen.getByRole('button'));
  expect(document.body.textContent).toBe('Mended');
});
