import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Column, type ColumnHelper } from '../lists/Column';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { getFontSizeForScreenSize } from '../theme/fontScaling';
import { appTheme } from '../theme/theme';
import { StaffLabel, type StaffLabelProps } from './StaffLabel';
import { TaskLabel, type TaskLabelProps } from './TaskLabel';

type BriefSwapRowProps = {
  task: TaskLabelProps['task'];
  oldStaff: StaffLabelProps['staff'];
  newStaff: StaffLabelProps['staff'];
  /** As it is to be read, and so the time. */
  date: string;
  time?: string;
  /** The same for all rows of a list, so that they stand in line. */
  dateColumnHelper: ColumnHelper;
  labelColumnHelper: ColumnHelper;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Such as the swap's status. */
  rightView?: ReactNode;
  errorText?: string;
};

/** One swap in two lines: what moves on which day, and from whom to whom. */
export function BriefSwapRow(props: BriefSwapRowProps) {
  const { task, date, time, labelColumnHelper, onPress, errorText } = props;
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, props.style, pressed && styles.pressed]}
      testID={`SwapRow:${task.Abbreviation}:${date}`}
    >
      <Column columnHelper={props.dateColumnHelper} style={styles.when}>
        <DozaraText style={[styles.date, styles.bold]}>{date}</DozaraText>
        {time ? <DozaraText style={styles.date}>{time}</DozaraText> : null}
      </Column>
      <View style={styles.swap}>
        <View style={styles.line}>
          <Column columnHelper={labelColumnHelper}>
            <DozaraText style={styles.label}>MOVE</DozaraText>
          </Column>
          <TaskLabel task={task} />
        </View>
        <View style={styles.line}>
          <Column columnHelper={labelColumnHelper}>
            <DozaraText style={styles.label}>FROM</DozaraText>
          </Column>
          <StaffLabel staff={props.oldStaff} />
          <DozaraText style={styles.label}>TO</DozaraText>
          <StaffLabel staff={props.newStaff} />
        </View>
        {errorText ? <DozaraText style={styles.error}>{errorText}</DozaraText> : null}
      </View>
      {props.rightView}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderBottomWidth: 1,
    borderBottomColor: appTheme.colors.coolGray[200],
    backgroundColor: Colors.White,
  },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  when: { alignItems: 'center' },
  date: { color: Colors.DisabledDarkerGrey, fontSize: getFontSizeForScreenSize(14) },
  bold: { fontWeight: '600' },
  swap: {
    flex: 1,
    gap: 6,
    paddingLeft: 10,
    borderLeftWidth: 1,
    borderLeftColor: appTheme.colors.coolGray[200],
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  label: { color: Colors.DisabledDarkerGrey, fontSize: 11 },
  error: { color: appTheme.colors.strong.danger },
});
