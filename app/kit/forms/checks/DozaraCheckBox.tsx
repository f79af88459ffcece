import { ColorScheme, type PaletteName, themeColor } from '../../theme/theme';
import { BOX_SIZE, CheckBoxMark } from './CheckBoxMark';
import { CheckBoxTouch } from './CheckBoxTouch';

type DozaraCheckBoxProps = {
  isChecked: boolean;
  /** Spoken; nothing is drawn for it. */
  label: string;
  value?: string;
  /** Without it the box can only be read. A row that ticks itself draws a `CheckBoxMark`. */
  onPress?: (isChecked: boolean) => void;
  isDisabled?: boolean;
  colorScheme?: PaletteName;
  /** Of what the box stands for, in place of a scheme: shown also while it isn't ticked. */
  ownColor?: string;
  /** Counts without a `colorScheme`. */
  checkBoxColors?: PaletteName;
};

export function DozaraCheckBox({
  isChecked,
  label,
  value,
  onPress,
  isDisabled = false,
  checkBoxColors = ColorScheme.Primary,
  colorScheme = checkBoxColors,
  ownColor,
}: DozaraCheckBoxProps) {
  const color = isDisabled
    ? themeColor('muted.400')
    : (ownColor ?? themeColor(`${colorScheme}.500`));
  return (
    <CheckBoxTouch
      isChecked={isChecked}
      isDisabled={isDisabled}
      label={label}
      onPress={onPress}
      size={BOX_SIZE}
      value={value}
    >
      <CheckBoxMark borderColor={ownColor && color} color={color} isChecked={isChecked} />
    </CheckBoxTouch>
  );
}
