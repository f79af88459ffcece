import { DozaraDate } from 'app/foundation/dates';
import { isNonEmptyString } from 'app/foundation/records';
import {
  appTheme,
  Colors,
  DozaraCheckBox,
  DozaraText,
  fadedPart,
  lineBelow,
  NamedPicture,
  SAID_BY_CONTROL,
  SvgPendingIcon,
  TaskLabel,
  TaskLabelType,
} from 'app/kit';
import type { Company } from 'app/session/companies';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { projectTaskFromDto } from '../month/projectScheduleEntry';
import type { DayRow } from './readDay';

type AssignmentRowProps = {
  row: DayRow;
  company: Company;
  isCountShown: boolean;
  isStatusShown: boolean;
  /** Claims it, or gives it back. */
  onToggle: (row: DayRow) => void;
};

export function AssignmentRow({
  row,
  company,
  isCountShown,
  isStatusShown,
  onToggle,
}: AssignmentRowProps) {
  const { task, isHeld, isOnOffer, isDisabled, isPending, numerator, denominator } = row;
  const times = [row.startDateTime, row.endDateTime].filter(isNonEmptyString);
  const write = (time: string) =>
    new DozaraDate(time).formatAsLowerAbbreviatedMeridiemForCompany(company);
  const name = row.isRepeated ? `${task.name}, ${times.map(write).join('-')}` : task.name;
  return (
    <View
      {...fadedPart(isDisabled)}
      style={[rowStyles.row, isPending && styles.pending, isDisabled && styles.disabled]}
    >
      <View style={rowStyles.box}>
        {isOnOffer && (
          <DozaraCheckBox
            isChecked={isHeld}
            isDisabled={isDisabled}
            label={`Assignment ${name}`}
            onPress={() => onToggle(row)}
            value={row.taskKey}
          />
        )}
      </View>
      <View style={rowStyles.time}>
        {times.map((time) => (
          <DozaraText key={time} style={styles.time}>
            {write(time)}
          </DozaraText>
        ))}
      </View>
      <View {...(isOnOffer && SAID_BY_CONTROL)} style={rowStyles.task}>
        <TaskLabel
          numberOfLines={5}
          style={styles.chip}
          task={projectTaskFromDto({ ...task, abbreviation: task.name }, null, null)}
          taskLabelType={TaskLabelType.NurseScheduling}
          textStyle={styles.chipText}
        />
      </View>
      {isStatusShown && (
        <View style={rowStyles.status}>
          {isPending && (
            <NamedPicture name="Pending">
              <SvgPendingIcon height={15} width={15} />
            </NamedPicture>
          )}
          {!isPending && isOnOffer && isCountShown && (
            <DozaraText
              accessibilityLabel={`${numerator} of ${denominator} staff`}
              role="group"
              style={styles.count}
            >
              {numerator}/{denominator}
            </DozaraText>
          )}
        </View>
      )}
    </View>
  );
}

type HeadingsProps = { title: string; status?: string; isStatusShown: boolean };

/** Above the rows, in the same columns. */
export function AssignmentHeadings({ title, status, isStatusShown }: HeadingsProps) {
  const heading = (text = '', column?: StyleProp<ViewStyle>) => (
    <View style={column}>
      <DozaraText numberOfLines={1} style={styles.heading}>
        {text}
      </DozaraText>
    </View>
  );
  return (
    <View style={[rowStyles.row, styles.headings]}>
      <View style={rowStyles.box} />
      {heading('Time', rowStyles.time)}
      {heading(title, rowStyles.task)}
      {isStatusShown && heading(status, rowStyles.status)}
    </View>
  );
}

const rowStyles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    ...lineBelow,
  },
  box: { width: 30, alignItems: 'flex-end' },
  time: { width: 52, alignItems: 'center' },
  task: { flex: 1, alignItems: 'flex-start' },
  status: { width: 44, alignItems: 'center' },
});

const styles = StyleSheet.create({
  headings: { minHeight: 0, paddingVertical: 6, backgroundColor: Colors.GridOffWhite },
  heading: { color: Colors.DarkGrey, fontSize: 13, fontWeight: '600' },
  pending: { backgroundColor: appTheme.colors.warning[100] },
  disabled: { opacity: 0.5 },
  time: { fontSize: 14, lineHeight: 19 },
  chip: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 3 },
  chipText: { fontSize: 15 },
  count: { fontSize: 14, fontStyle: 'italic' },
});
