import { fullNameOf } from 'app/foundation/sharedTypes';
import { DozaraText, givesWay, StaffLabel } from 'app/kit';
import type { StaffMember } from 'app/schedule/state';
import { StyleSheet, View } from 'react-native';

/** Two people may share an abbreviation, and a shift must not go to the wrong one. */
export function NamedStaff({ staff, struck }: { staff?: StaffMember; struck?: boolean }) {
  if (!staff) return null;
  return (
    <View style={styles.person}>
      <StaffLabel numberOfLines={3} staff={staff} struck={struck} />
      <DozaraText style={styles.name}>{fullNameOf(staff)}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  /** As wide as the name, where there is room: what follows goes to the next line rather than break it into bits. */
  person: { ...givesWay, flexGrow: 1, flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: givesWay,
});
