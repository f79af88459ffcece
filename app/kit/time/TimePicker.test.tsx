import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { type ComponentProps, useState } from 'react';
import { TimePicker } from './TimePicker';
import { TimePickerModal } from './TimePickerModal';

jest.mock('app/foundation/log', () => ({ Log: { warn: jest.fn() } }));

const wheels = () => screen.getAllByRole<HTMLSelectElement>('combobox');
const shown = () => wheels().map((wheel) => wheel.selectedOptions[0]?.text);
const rowsOf = (wheel: HTMLElement) =>
  Array.from((wheel as HTMLSelectElement).options, (row) => row.text);

test.each([
  ['0:00', false, ['12', '00', 'AM'], 'AM or PM', 'PM', '12:00'],
  ['12:30', false, ['12', '30', 'PM'], 'AM or PM', 'AM', '0:30'],
  ['19:05', false, ['7', '05', 'PM'], 'Hour', '9', '21:05'],
  ['11:55', false, ['11', '55', 'AM'], 'Hour', '12', '0:55'],
  ['07:05', true, ['7', '05'], 'Minute', '50', '7:50'],
  ['23:00', true, ['23', '00'], 'Hour', '0', '0:00'],
])('%s, with 24 hours %s', async (time, is24Hours, texts, wheel, choice, expected) => {
  const onTimeChange = jest.fn();
  render(<TimePicker is24Hours={is24Hours} onTimeChange={onTimeChange} time={time} />);
  expect(shown()).toEqual(texts);
  await userEvent.selectOptions(screen.getByRole('combobox', { name: wheel }), choice);
  expect(onTimeChange.mock.calls).toEqual([[expected]]);
});

test.each([
  [15, '7:00', '00 15 30 45'],
  [7, '7:00', '00 07 14 21 28 35 42 49 56'],
  [undefined, '7:00', '00 05 10 15 20 25 30 35 40 45 50 55'],
  [30, '7:03', '00 03 30'],
])('minutes in steps of %s from %s', (increment, time, rows) => {
  render(<TimePicker increment={increment} onTimeChange={() => {}} time={time} />);
  expect(rowsOf(screen.getByRole('combobox', { name: 'Minute' })).join(' ')).toBe(rows);
});

test.each(['24:00', '7:60', '7', 'ab:cd', ''])('"%s" is no time, and can not be set', (time) => {
  render(<TimePickerModal isVisible onCancel={() => {}} onSubmit={() => {}} time={time} />);
  expect(screen.queryByRole('combobox')).toBeNull();
  expect(screen.getByRole('button', { name: 'Set Time' }).ariaDisabled).toBe('true');
});

const onSubmit = jest.fn();
const onCancel = jest.fn();

/** A screen with a time to set, which closes the picker as soon as it has an answer. */
function Shift(props: Partial<ComponentProps<typeof TimePickerModal>>) {
  const [isVisible, setIsVisible] = useState(false);
  const closeAfter = (report: jest.Mock) => (time: string) => {
    report(time);
    setIsVisible(false);
  };
  return (
    <>
      <button aria-label="Start" onClick={() => setIsVisible(true)} type="button" />
      <TimePickerModal
        increment={15}
        isVisible={isVisible}
        onCancel={closeAfter(onCancel)}
        onSubmit={closeAfter(onSubmit)}
        time="7:03"
        {...props}
      />
    </>
  );
}

const open = () => userEvent.click(screen.getByRole('button', { name: 'Start' }));
const set = () => userEvent.click(screen.getByRole('button', { name: 'Set Time' }));

test('a time off the step is sent as it was, and can be chosen again after another', async () => {
  render(<Shift />);
  await open();
  expect(shown()).toEqual(['7', '03', 'AM']);
  await set();
  expect(onSubmit).toHaveBeenLastCalledWith('7:03');

  await open();
  const minute = screen.getByRole('combobox', { name: 'Minute' });
  await userEvent.selectOptions(minute, '45');
  await userEvent.selectOptions(minute, '03');
  await set();
  expect(onSubmit).toHaveBeenLastCalledWith('7:03');
});

test('what was given up is forgotten, and so is what a new time replaces', async () => {
  const { rerender } = render(<Shift />);
  await open();
  await userEvent.selectOptions(screen.getByRole('combobox', { name: 'Hour' }), '9');
  await userEvent.keyboard('{Escape}');
  expect(onCancel).toHaveBeenCalledWith('9:03');

  await open();
  expect(shown()).toEqual(['7', '03', 'AM']);
  await userEvent.selectOptions(screen.getByRole('combobox', { name: 'Hour' }), '9');
  rerender(<Shift time="19:30" />);
  expect(shown()).toEqual(['7', '30', 'PM']);
});
