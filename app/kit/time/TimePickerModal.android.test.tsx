import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { render } from '@testing-library/react';
import { TimePickerModal } from './TimePickerModal.android';

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}));

const { open, dismiss } = jest.mocked(DateTimePickerAndroid);
type Dialog = Required<Parameters<typeof open>[0]>;

/** The phone hangs in another zone than the engine that runs the app, as after a flight. */
const PHONE_ZONE = 'America/Edmonton';

/** What Android shows of the value, by the clock that it was told to take. */
function shownIn({ timeZoneName = PHONE_ZONE, value }: Dialog) {
  const clock = { timeZone: timeZoneName, hour: 'numeric', minute: 'numeric' } as const;
  return value.toLocaleTimeString('en-US', { ...clock, hourCycle: 'h23' });
}

/** Android answers with the moment at which that clock shows the chosen time. */
function choose(dialog: Dialog, time: string) {
  const [chosen, shown] = [time, shownIn(dialog)].map((text) => {
    const [hours, minutes] = text.split(':').map(Number) as [number, number];
    return hours * 60 + minutes;
  }) as [number, number];
  const event = {} as Parameters<Dialog['onValueChange']>[0];
  dialog.onValueChange(event, new Date(dialog.value.getTime() + (chosen - shown) * 60_000));
}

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
  expect(shownIn(dialog)).toBe('07:03');
  // With a step of 15 it would start at 7:00.
  expect(dialog.minuteInterval).toBe(1);
  choose(dialog, '0:05');
  expect(onSubmit).toHaveBeenCalledWith('0:05');

  rerender(modal(false));
  expect(dismiss).toHaveBeenCalled();
  dialog.onDismiss();
  expect(onCancel).not.toHaveBeenCalled();

  rerender(modal(true, '19:45'));
  expect(open.mock.lastCall?.[0]).toMatchObject({ minuteInterval: 15, is24Hour: false });
});
