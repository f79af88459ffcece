import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { render } from '@testing-library/react';
import { TimePickerModal } from './TimePickerModal.android';

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}));

const { open, dismiss } = jest.mocked(DateTimePickerAndroid);
type Dialog = Required<Parameters<typeof open>[0]>;

test("Android's dialog starts at the very time that was given, and answers once", () => {
  const onSubmit = jest.fn();
  const onCancel = jest.fn();
  const modal = (isVisible: boolean, time = '7:03') => (
    <TimePickerModal
      increment={15}
      isVisible={isVisible}
      onCancel={onCancel}
      onSubmit={onSubmit}
      time={time}
    />
  );
  const { rerender } = render(modal(false));
  expect(open).not.toHaveBeenCalled();

  rerender(modal(true));
  const dialog = open.mock.lastCall?.[0] as Dialog;
  expect([dialog.value.getHours(), dialog.value.getMinutes()]).toEqual([7, 3]);
  // With a step of 15 it would start at 7:00.
  expect(dialog.minuteInterval).toBe(1);
  const event = {} as Parameters<Dialog['onValueChange']>[0];
  dialog.onValueChange(event, new Date(2001, 0, 15, 0, 5));
  expect(onSubmit).toHaveBeenCalledWith('0:05');

  rerender(modal(false));
  expect(dismiss).toHaveBeenCalled();
  dialog.onDismiss();
  expect(onCancel).not.toHaveBeenCalled();

  rerender(modal(true, '19:45'));
  expect(open.mock.lastCall?.[0]).toMatchObject({ minuteInterval: 15, is24Hour: false });
});
