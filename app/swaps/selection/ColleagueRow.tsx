import { fullNameOf } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText, MIN_TOUCH_SIZE, NamedStaff, Pressable, TaskLabel } from 'app/kit';
import { describeTime } from 'app/schedule';
import type { StaffMember } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { formatEntryTime } from '../cards/formatEntryTime';
import type { Colleague } from './groupStaff';

type ColleagueRowProps = {
  colleague: Colleague;
  isShaded: boolean;
  onPress: (staff: StaffMember) => void;
};

export function ColleagueRow({
  colleague: { staff, entries },
  isShaded,
  onPress,
}: ColleagueRowProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const spoken = entries.map((entry) =>
    `${entry.Task.Name || entry.Task.Abbreviation} ${describeTime(entry, company.TimeFormat)}`.trim(),
  );
  const name = fullNameOf(staff);

  return (
    <Pressable
      accessibilityLabel={[name, ...(spoken.length ? spoken : [NONE])].join(', ')}
      accessibilityRole="button"
      onPress={() => onPress(staff)}
      style={({ pressed }) => [styles.row, isShaded && styles.shaded, pressed && styles.pressed]}
      testID={`Swaps:SelectStaff:${staff.Abbreviation}`}
    >
      <NamedStaff staff={staff} />
      <View style={styles.current}>
        {entries.map((entry, index) => (
          <TaskLabel
            key={index}
            struck={entry.IsStruck}
            task={entry.Task}
            time={formatEntryTime(entry, company)}
          />
        ))}
        {entries.length === 0 && <DozaraText style={styles.none}>{NONE}</DozaraText>}
      </View>
    </Pressable>
  );
}

const NONE = 'Not Assigned';

const styles = StyleSheet.create({
  row: {
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 6,
    backgroundColor: Colors.White,
  },
  shaded: { backgroundColor: Colors.GridOffWhite },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  current: { flexShrink: 1, alignItems: 'flex-end', gap: 4 },
  none: { fontStyle: 'italic' },
});
