import { fullNameOf } from 'app/foundation/sharedTypes';
import { StyleSheet, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { givesWay } from '../theme/givesWay';
import { labelStyles } from '../theme/labelStyles';
import { StaffLabel, type StaffLabelProps } from './StaffLabel';

type NamedStaffProps = Pick<StaffLabelProps, 'staff' | 'struck'> & {
  /** Where all values end at the same edge. */
  textAlign?: 'right';
};

/** Two people may share an abbreviation, and a shift must not go to the wrong one. */
export function NamedStaff({ staff, struck, textAlign }: NamedStaffProps) {
  if (!staff) return null;
  return (
    <View style={[styles.person, textAlign && styles.atRight]}>
      <StaffLabel numberOfLines={3} staff={staff} struck={struck} isNamedBeside isOnBaseline />
      {/* Without an abbreviation, the label has the name itself. */}
      {staff.Abbreviation ? (
        <DozaraText style={[labelStyles.text, styles.name, { textAlign }]}>
          {fullNameOf(staff)}
        </DozaraText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  /**
   * As wide as the name, where there is room: what follows goes to the next line rather than break it into bits. What
   * also grows has no width of its own on phones.
   */
  person: { ...givesWay, flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  /** A name that is too long to stand beside its abbreviation has the whole width below it. */
  atRight: { flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 4 },
  name: givesWay,
});
