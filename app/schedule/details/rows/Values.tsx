import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesomeIconNames,
  givesWay,
  hitSlop,
  IconType,
  Pressable,
} from 'app/kit';
import { StyleSheet } from 'react-native';

type ValuesProps = {
  names: string[];
  fontSize?: number;
  /** Opens the page that lists them all. */
  onPress: () => void;
};

/** At the end of a row: one value by its name; several lead to a page of their own. */
export function Values({ names, fontSize, onPress }: ValuesProps) {
  if (names.length <= 1) {
    return <DozaraText style={[styles.name, { fontSize }]}>{names[0]}</DozaraText>;
  }
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={hitSlop}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <DozaraText style={[styles.multiple, { fontSize: fontSize ?? 14 }]}>Multiple</DozaraText>
      <DozaraIcon
        iconName={FontAwesomeIconNames.ChevronRightArrow}
        iconSize="xs"
        iconType={IconType.FontAwesome5}
        overrideColor={Colors.Blue}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  name: { ...givesWay, color: Colors.Black, textAlign: 'right' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  pressed: { opacity: 0.6 },
  multiple: { color: appTheme.colors.letters.primary },
});
