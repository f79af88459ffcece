import { StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../../icons/DozaraIcon';
import { IconType } from '../../icons/iconTypes';
import { themeColor } from '../../theme/theme';

type CheckBoxMarkProps = { isChecked: boolean; color?: string; borderColor?: string };

/** Only how a box looks, for rows that are check boxes themselves: lists draw hundreds. */
export function CheckBoxMark({
  isChecked,
  color = themeColor('primary.500'),
  borderColor = isChecked ? color : themeColor('muted.500'),
}: CheckBoxMarkProps) {
  return (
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
  );
}

export const BOX_SIZE = 22;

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
