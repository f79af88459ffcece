import { CHECK_BOX_KEYS } from './checkBoxKeys';

/** For what can be pressed. Given `isSelected`, it is one of several to choose from, and says if it is the one. */
export function choiceProps(isSelected?: boolean) {
  if (isSelected === undefined) return { role: 'button' as const };
  return { ...CHECK_BOX_KEYS, role: 'radio' as const, 'aria-checked': isSelected };
}

/** For a row that ticks itself, and draws a `CheckBoxMark`: a box in a box confuses screen readers. */
export const tickProps = (isTicked: boolean, label: string) => ({
  ...CHECK_BOX_KEYS,
  role: 'checkbox' as const,
  'aria-checked': isTicked,
  'aria-label': label,
});
