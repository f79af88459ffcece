import { Platform } from 'react-native';
import { DozaraIcon } from '../../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../../icons/iconNames';
import { IconColorType, IconStyle, IconType } from '../../icons/iconTypes';
import { CheckBoxTouch } from './CheckBoxTouch';

type CheckBoxProps = {
  checked: boolean;
  /** Spoken; nothing is drawn for it. */
  label: string;
  /** Without it the box can only be read. A row that ticks itself draws a `CheckBoxMark`. */
  onPress?: (isChecked: boolean) => void;
  disabled?: boolean;
};

const { Circle, CircleCheck, Square, CheckSquare } = FontAwesome5ProIconNames;
const GLYPHS = Platform.select({
  ios: { on: CircleCheck, off: Circle },
  default: { on: CheckSquare, off: Square },
});
const ICON_SIZE = 20;

/** A check box in the manner of the phone: round on iOS, square elsewhere. */
export function CheckBox({ checked, label, onPress, disabled = false }: CheckBoxProps) {
  return (
    <CheckBoxTouch
      isChecked={checked}
      isDisabled={disabled}
      label={label}
      onPress={onPress}
      size={ICON_SIZE}
    >
      <DozaraIcon
        fa5Style={checked ? IconStyle.Solid : IconStyle.Light}
        iconColor={disabled ? IconColorType.DISABLED : IconColorType.PRIMARY}
        iconName={checked ? GLYPHS.on : GLYPHS.off}
        iconSize={`${ICON_SIZE}px`}
        iconType={IconType.FontAwesome5Pro}
      />
    </CheckBoxTouch>
  );
}
