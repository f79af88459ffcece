import type { ReactNode } from 'react';
import { Pressable } from '../../taps/Pressable';
import { MIN_TOUCH_SIZE } from '../../theme/uiConstants';
import { CHECK_BOX_KEYS } from './checkBoxKeys';

type CheckBoxTouchProps = {
  isChecked: boolean;
  /** Spoken; nothing is drawn for it. */
  label: string;
  value?: string;
  /** Without it the box can only be read. A row that ticks itself draws a `CheckBoxMark`. */
  onPress?: (isChecked: boolean) => void;
  isDisabled?: boolean;
  /** How large the box is drawn; a finger may miss it by a little. */
  size: number;
  children: ReactNode;
};

/** What every check box has in common, whatever it looks like. */
export function CheckBoxTouch({
  isChecked,
  label,
  value,
  onPress,
  isDisabled = false,
  size,
  children,
}: CheckBoxTouchProps) {
  return (
    <Pressable
      {...CHECK_BOX_KEYS}
      aria-checked={isChecked}
      aria-label={label}
      disabled={isDisabled || !onPress}
      hitSlop={(MIN_TOUCH_SIZE - size) / 2}
      onPress={() => onPress?.(!isChecked)}
      pointerEvents={onPress ? 'auto' : 'none'}
      role="checkbox"
      testID={value}
    >
      {children}
    </Pressable>
  );
}
