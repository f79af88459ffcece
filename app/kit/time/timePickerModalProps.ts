import type { TimePickerProps } from './TimePicker';

export type TimePickerModalProps = Pick<TimePickerProps, 'is24Hours' | 'increment'> & {
  /** The screen opens it, and closes it again in `onSubmit` and `onCancel`. */
  isVisible: boolean;
  title?: string;
  /** The one to start from, such as "7:05" or "19:30". */
  time: string;
  onSubmit: (time: string) => void;
  /** Called with what was set so far. */
  onCancel: (time: string) => void;
  submitButtonText?: string;
};
