import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  IconColorType,
  IconStyle,
  isSmallWidthScreen,
  Pressable,
  StaffLabel,
  TaskLabel,
} from 'app/kit';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChangeLogRequest, ChangeLogScheduleItem } from '../../state';
import { describeTicket } from './describeRequest';

type ChangeLogRequestListItemProps = {
  changeLog: ChangeLogRequest;
  selectedCompany: CompanyDateConventions;
  onSelectChangeLog?: (changeLog: ChangeLogRequest) => void;
};

/** Somebody's day as it is, and as it would be. */
export const ChangeLogRequestListItem = memo(function ChangeLogRequestListItem({
  changeLog,
  selectedCompany,
  onSelectChangeLog,
}: ChangeLogRequestListItemProps) {
  const { ScheduleDate, StaffMember, ExistingSchedule, NewSchedule, Notes } = changeLog;
  const existing = countedTitle('Existing', ExistingSchedule);
  const next = countedTitle('New', NewSchedule);
  const day = new DozaraDate(ScheduleDate).formatAsShortDateYearForCompany(selectedCompany);
  return (
    <Pressable
      accessibilityLabel={describeTicket(changeLog, selectedCompany)}
      accessibilityRole="button"
      onPress={() => onSelectChangeLog?.(changeLog)}
      style={({ pressed }) => [styles.ticket, pressed && styles.pressed]}
      testID={`Request:ChangeLog:${ScheduleDate}:${StaffMember.Abbreviation}:${existing}:${next}:`}
    >
      <Line title={day}>
        <StaffLabel staff={StaffMember} />
        <View style={styles.marks}>
          {Notes.length > 0 && <Mark color={IconColorType.DARK} name="comment-alt-lines" />}
          <Mark color={IconColorType.WARNING} name="exclamation-triangle" />
        </View>
      </Line>
      <Line title={existing}>
        <Tasks schedule={ExistingSchedule} />
      </Line>
      <View style={styles.separator} />
      <Line title={next}>
        <Tasks schedule={NewSchedule} />
      </Line>
    </Pressable>
  );
});

const countedTitle = (title: string, { length }: readonly unknown[]) =>
  length ? `${title} (${length})` : title;

function Line({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.line}>
      <DozaraText style={styles.title}>{title}</DozaraText>
      <View style={styles.values}>{children}</View>
    </View>
  );
}

function Tasks({ schedule }: { schedule: readonly ChangeLogScheduleItem[] }) {
  if (!schedule.length) return <DozaraText style={styles.none}>No Task</DozaraText>;
  return schedule.map(({ Task }, position) => <TaskLabel key={position} task={Task} />);
}

type MarkProps = { name: 'comment-alt-lines' | 'exclamation-triangle'; color: IconColorType };

function Mark({ name, color }: MarkProps) {
  return (
    <DozaraIcon fa5Style={IconStyle.Solid} iconColor={color} iconName={name} iconSize="14px" />
  );
}

const styles = StyleSheet.create({
  ticket: {
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.muted[300],
    backgroundColor: Colors.White,
  },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  line: { minHeight: 36, flexDirection: 'row', alignItems: 'center' },
  title: { width: 100, paddingRight: 6, fontSize: 14, fontWeight: '600' },
  values: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  /** The triangle stands in one line with the marks of the requests above and below. */
  marks: {
    flexDirection: 'row',
    gap: 6,
    marginLeft: 'auto',
    paddingRight: isSmallWidthScreen() ? 7 : 12,
  },
  none: { fontStyle: 'italic' },
  separator: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: appTheme.colors.muted[300] },
});
