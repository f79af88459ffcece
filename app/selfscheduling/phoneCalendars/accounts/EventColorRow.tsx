import {
  appTheme,
  Colors,
  choiceProps,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
  Pressable,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { CheckBoxColors, lettersOf, shadeOf } from '../checkBoxColors';

type EventColorRowProps = { color: CheckBoxColors; isSelected: boolean; onPress: () => void };

/** Shows what events look like in the colour. */
export function EventColorRow({ color, isSelected, onPress }: EventColorRowProps) {
  return (
    <Pressable
      {...choiceProps(isSelected)}
      accessibilityLabel={NAMES[color]}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.event, { borderColor: shadeOf(color) }]}>
        <DozaraText style={[styles.text, { color: lettersOf(color) }]}>Events</DozaraText>
      </View>
      {isSelected && (
        <DozaraIcon
          fa5Style={IconStyle.Light}
          iconColor={IconColorType.DARK}
          iconName={FontAwesome5ProIconNames.Check}
          iconSize="sm"
          iconType={IconType.FontAwesome5Pro}
        />
      )}
    </Pressable>
  );
}

/** Spoken: all rows read "Events". */
const NAMES: Record<CheckBoxColors, string> = {
  [CheckBoxColors.Green]: 'Green',
  [CheckBoxColors.DarkBlue]: 'Dark blue',
  [CheckBoxColors.LightBlue]: 'Light blue',
  [CheckBoxColors.Danger]: 'Red',
  [CheckBoxColors.Pink]: 'Pink',
  [CheckBoxColors.Purple]: 'Purple',
  [CheckBoxColors.LightPurple]: 'Light purple',
  [CheckBoxColors.Orange]: 'Orange',
  [CheckBoxColors.Muted]: 'Black',
  [CheckBoxColors.Gray]: 'Gray',
};

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.BorderColorGrey,
  },
  pressed: { backgroundColor: appTheme.colors.coolGray[50] },
  event: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 3, borderWidth: 1 },
  text: { fontSize: 14, fontStyle: 'italic' },
});
