import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Log } from 'app/foundation/log';
import { useContext, useEffect, useEffectEvent } from 'react';
import { DialogVisibility } from '../modals/DialogVisibility';
import type { TimePickerModalProps } from './timePickerModalProps';
import { componentsToTime, timeToComponents } from './timeText';

/** The phone's own dialog for a time of day. */
export function TimePickerModal({
  isVisible,
  time,
  is24Hours = false,
  increment,
  onSubmit,
  onCancel,
  submitButtonText = 'Set Time',
}: TimePickerModalProps) {
  const isOpen = useContext(DialogVisibility) !== 'closed' && isVisible;

  const open = useEffectEvent((isWaiting: () => boolean) => {
    const cancel = () => isWaiting() && onCancel(time);
    try {
      const { hour, minute } = timeToComponents(time, true);
      DateTimePickerAndroid.open({
        mode: 'time',
        // By the phone's own clock, the dialog and the app's engine may be an hour apart.
        timeZoneName: 'GMT',
        value: new Date(Date.UTC(2001, 0, 15, hour, minute)),
        is24Hour: is24Hours,
        minuteInterval: intervalFor(minute, increment || 5),
        positiveButton: { label: submitButtonText },
        onValueChange: (_, date) => {
          const chosen = { hour: date.getUTCHours(), minute: date.getUTCMinutes() };
          if (isWaiting()) onSubmit(componentsToTime({ ...chosen, ampm: 'AM' }, true));
        },
        onDismiss: cancel,
        onError: cancel,
      });
    } catch (error) {
      Log.warn(error);
      cancel();
    }
  });

  useEffect(
    function askWhileOpen() {
      if (!isOpen) return undefined;
      let isWaiting = true;
      open(() => isWaiting);
      return () => {
        isWaiting = false;
        DateTimePickerAndroid.dismiss('time');
      };
    },
    [isOpen],
  );
  return null;
}

type Interval = Parameters<typeof DateTimePickerAndroid.open>[0]['minuteInterval'];

/** The dialog would move a time off the step, such as 7:03, before the person has touched it. */
function intervalFor(minute: number, step: number): Interval {
  return (minute % step === 0 ? step : 1) as Interval;
}
