import { DozaraIcon } from 'app/kit/icons/DozaraIcon';
import { IconType } from 'app/kit/icons/iconTypes';
import { ColorScheme, type PaletteName, themeColor } from 'app/kit/theme/theme';
import { StyleSheet, View } from 'react-native';
import { CheckBoxTouch } from './CheckBoxTouch';

type DozaraCheckBoxProps = {
  isChecked: boolean;
  /** Spoken; nothing is drawn for it. */
  label: string;
  value?: string;
  /** Without it touches go to what surrounds the box, such as a row that toggles itself. */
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
  const borderColor = isChecked || ownColor ? color : themeColor('muted.500');
  return (
    <CheckBoxTouch
      isChecked={isChecked}
      isDisabled={isDisabled}
      label={label}
      onPress={onPress}
      size={BOX_SIZE}
      value={value}
    >
      <View style={[styles.box, { borderColor }, isChecked && { backgroundColor: color }]}>
        {isChecked && (
          <DozaraIcon
            iconName="check"
            iconSize="16px"
            iconType={IconType.Material}
            overrideColor={themeColor('white')}
          />
        )}
      </View>
    </CheckBoxTouch>
  );
}

const BOX_SIZE = 22;

const styles = StyleSheet.create({
  box: {
    width: BOX_SIZE,
    height: BOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 4,
  },
});
