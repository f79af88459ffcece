import {
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconStyle,
  IconType,
  labelStyles,
  MAYBE_MORE,
  scheduleFormatters,
  TaskLabel,
  TouchButton,
  UnreadableRow,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PublicationMark } from '../../marks';
import type { DailyEntry, DailyLine } from '../data/dailySchedule';
import type { RowProps } from './DailyRows';
import { describeWhen } from './describeWhen';
import { StaffPill } from './StaffPill';
import { SvgEndsNextDayIcon } from './SvgEndsNextDayIcon';
import { staffColors } from './staffColors';

/** When on the left, who and where on the right. */
export const StaffRow = memo(function StaffRow(props: RowProps) {
  const { row, onPressLine } = props;
  const { FirstName, LastName, Abbreviation } = row.staffMember;
  const colors = staffColors(row.staffMember);
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={[styles.when, styles.shifts, colors.times]}>
          <View style={styles.entries}>
            {row.entries.map((entry, index) => (
              <Entry entry={entry} isFirst={index === 0} key={index} />
            ))}
          </View>
          {row.publication !== 'published' && (
            <View style={styles.mark}>
              <PublicationMark publication={row.publication} />
            </View>
          )}
        </View>
        <View style={[styles.name, colors.name]}>
          <DozaraIcon
            fa5Style={IconStyle.Solid}
            iconName={FontAwesome5ProIconNames.User}
            iconSize={3}
            iconType={IconType.FontAwesome5Pro}
            overrideColor={colors.text}
          />
          <DozaraText style={[styles.nameText, { color: colors.text }]}>
            {[LastName, FirstName].filter(Boolean).join(', ')}
            {Abbreviation ? ` (${Abbreviation})` : ''}
          </DozaraText>
        </View>
      </View>
      {row.lines.map((line) => (
        <TouchButton
          key={line.key}
          onPress={() => onPressLine(line, row)}
          style={styles.line}
          testID="Daily:Select"
        >
          <View style={[styles.when, styles.topBorder, colors.times]}>
            <When {...props} line={line} />
          </View>
          <Where line={line} />
        </TouchButton>
      ))}
      {row.isIncomplete && <UnreadableRow text={`${MAYBE_MORE}.`} />}
    </View>
  );
});

function Entry({ entry: { Task, IsStruck }, isFirst }: { entry: DailyEntry; isFirst: boolean }) {
  const { formatColor } = scheduleFormatters;
  return (
    <View
      style={[
        styles.entry,
        !isFirst && styles.topBorder,
        { backgroundColor: formatColor(Task.Style?.ColorBackgroundHex) },
      ]}
    >
      <DozaraText
        style={[
          styles.entryText,
          { color: formatColor(Task.Style?.ColorForegroundHex) },
          IsStruck && labelStyles.struckText,
        ]}
      >
        {Task.Name}
      </DozaraText>
    </View>
  );
}

const When = ({ line, ...look }: RowProps & { line: DailyLine }) => (
  <>
    {line.isUnpublished && <PublicationMark publication="unpublished" />}
    {'endsNextDay' in line && line.endsNextDay && <SvgEndsNextDayIcon />}
    <DozaraText style={styles.time}>{describeWhen(line, look, true)}</DozaraText>
  </>
);

const Where = ({ line }: { line: DailyLine }) => (
  <View style={[styles.where, styles.topBorder]}>
    <TaskLabel iconSize={14} numberOfLines={5} showRoomIcon task={line.room} />
    {line.names.map((name, index) => (
      <StaffPill key={index} line={line} name={name} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { marginBottom: 8 },
  line: { flexDirection: 'row' },
  when: {
    width: '33.33%',
    /** Of a narrow phone: room for the moon beside "10:00p-6:00a". */
    minWidth: 114,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'flex-start',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 11,
  },
  shifts: { flexWrap: 'nowrap', gap: 0, paddingHorizontal: 0, paddingVertical: 0 },
  entries: { flex: 1, alignSelf: 'stretch' },
  entry: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 6, paddingVertical: 4 },
  entryText: { fontSize: 13 },
  mark: { paddingHorizontal: 4 },
  topBorder: { borderTopWidth: 1, borderTopColor: Colors.BorderColorGrey },
  time: { flexShrink: 1, fontSize: 14 },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  nameText: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  where: {
    flex: 1,
    minHeight: 44,
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: 4,
    padding: 6,
    backgroundColor: Colors.White,
  },
});
