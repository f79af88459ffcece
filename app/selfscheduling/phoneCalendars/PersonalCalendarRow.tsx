import { appTheme, Colors, DozaraCheckBox, DozaraText, Pressable, RowArrow } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { PersonalCalendarItem } from '../state';
import { shadeOf } from './checkBoxColors';

type PersonalCalendarRowProps = {
  calendar: PersonalCalendarItem;
  onPressCheckbox: (isChecked: boolean, calendarId: string) => void;
  /** Opens what else can be chosen for the calendar. */
  onPressCalendarRow?: (calendar: PersonalCalendarItem) => void;
};

/** A calendar of the phone, with a tick where its events are shown. */
export function PersonalCalendarRow({
  calendar,
  onPressCheckbox,
  onPressCalendarRow,
}: PersonalCalendarRowProps) {
  const { id, title, color, isChecked = false } = calendar;
  const titleText = (
    <DozaraText numberOfLines={1} style={styles.title}>
      {title}
    </DozaraText>
  );
  return (
    <View style={styles.row}>
      {/* The box in it is what keys and screen readers press. */}
      <Pressable
        accessible={false}
        onPress={() => onPressCheckbox(!isChecked, id)}
        style={styles.tick}
      >
        <DozaraCheckBox
          isChecked={isChecked}
          label={title}
          onPress={(isNowChecked) => onPressCheckbox(isNowChecked, id)}
          ownColor={shadeOf(color)}
          value={id}
        />
      </Pressable>
      {onPressCalendarRow ? (
        <Pressable
          accessibilityLabel={`${title}, color`}
          accessibilityRole="button"
          onPress={() => onPressCalendarRow(calendar)}
          style={({ pressed }) => [styles.titleArea, pressed && styles.pressed]}
        >
          {titleText}
          <RowArrow />
        </Pressable>
      ) : (
        <View style={styles.titleArea}>{titleText}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: Colors.BorderColorGrey,
    backgroundColor: Colors.White,
  },
  tick: { paddingHorizontal: 20, paddingVertical: 16 },
  titleArea: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 20 },
  pressed: { backgroundColor: appTheme.colors.coolGray[50] },
  title: { flexGrow: 1, flexShrink: 1, fontSize: 16 },
});
