/*
 * Draws one row of the calendar settings: an icon picked by the type, a title above a description,
 * and an arrow. It keeps no state, and what a press does is left to the onPress that it gets.
 */
import { appTheme, Colors, DozaraText, Pressable, RowArrow } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { type CalendarSettingsOptionType, SvgCalendarOptionsIcon } from './SvgCalendarOptionsIcon';

type CalendarSettingsOptionProps = {
  title: string;
  description: string;
  type: CalendarSettingsOptionType;
  onPress: () => void;
};

/**
 * The style is a function, so the grey background lasts just as long as the press. Otherwise the
 * array holds false, which React Native ignores.
 */
export const CalendarSettingsOption = ({
  title,
  description,
  type,
  onPress,
}: CalendarSettingsOptionProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <SvgCalendarOptionsIcon type={type} />
    <View style={styles.texts}>
      <DozaraText style={styles.title}>{title}</DozaraText>
      <DozaraText style={styles.description}>{description}</DozaraText>
    </View>
    <RowArrow />
  </Pressable>
);

/**
 * With flex: 1 the texts take the width that the icon and the arrow leave, so a long description
 * wraps and doesn't push the arrow out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: Colors.BorderColorGrey,
  },
  pressed: { backgroundColor: appTheme.colors.coolGray[50] },
  texts: { flex: 1, gap: 2 },
  title: { color: appTheme.colors.black, fontSize: 16 },
  description: { color: appTheme.colors.coolGray[600], fontSize: 14, lineHeight: 20 },
});
