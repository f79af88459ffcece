import { DateFormatPatterns, DozaraDate } from 'app/foundation/dates';
import { StyleSheet, View } from 'react-native';
import { TouchButton } from '../../buttons/TouchButton';
import { DozaraText } from '../../text/DozaraText';
import { Colors } from '../../theme/colors';
import { appTheme } from '../../theme/theme';

type DatePickerRangeHeaderProps = {
  /** "YYYY-MM-DD". */
  startDay?: string;
  endDay?: string;
  isStartDaySelected: boolean;
  isEndDaySelected: boolean;
  onPressStartDay: () => void;
  onPressEndDay: () => void;
};

export function DatePickerRangeHeader(props: DatePickerRangeHeaderProps) {
  return (
    <View style={styles.header}>
      <RangeEnd
        day={props.startDay}
        isSelected={props.isStartDaySelected}
        name="Start"
        onPress={props.onPressStartDay}
      />
      <RangeEnd
        day={props.endDay}
        isSelected={props.isEndDaySelected}
        name="End"
        onPress={props.onPressEndDay}
      />
    </View>
  );
}

type RangeEndProps = { name: string; day?: string; isSelected: boolean; onPress: () => void };

function RangeEnd({ name, day, isSelected, onPress }: RangeEndProps) {
  return (
    <TouchButton
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.end, isSelected && styles.selected]}
    >
      <DozaraText style={styles.name}>{name}</DozaraText>
      <DozaraText style={[styles.day, !day && styles.noDay]}>
        {day ? new DozaraDate(day).format(DateFormatPatterns.shortDayAndShortDate) : 'Select a day'}
      </DozaraText>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row' },
  end: {
    flex: 1,
    minHeight: 60,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderBottomWidth: 3,
    borderBottomColor: appTheme.colors.coolGray[200],
  },
  selected: { borderBottomColor: Colors.Blue },
  name: { marginBottom: 2, color: appTheme.colors.coolGray[500], fontSize: 13 },
  day: { color: appTheme.colors.letters.primary, fontSize: 15, fontWeight: '600' },
  noDay: { color: appTheme.colors.coolGray[500], fontWeight: 'normal' },
});
