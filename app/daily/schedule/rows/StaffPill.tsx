import { Colors, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { RoleMark } from '../../marks';
import type { DailyLine } from '../data/dailySchedule';

type StaffPillProps = { name: string; line: DailyLine };

/** Somebody of a case's team, and what as. */
export const StaffPill = ({ name, line: { roleIcon, roleAbbreviation } }: StaffPillProps) => (
  <View style={styles.pill}>
    {(roleIcon || roleAbbreviation) && (
      <RoleMark
        abbreviation={roleAbbreviation && `${roleAbbreviation}:`}
        icon={roleIcon}
        iconSize={3}
        textStyle={styles.role}
      />
    )}
    <DozaraText style={styles.name}>{name}</DozaraText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Colors.BlueGrey,
    borderRadius: 10,
  },
  role: { fontSize: 12, fontWeight: 'bold' },
  name: { flexShrink: 1, fontSize: 12 },
});
