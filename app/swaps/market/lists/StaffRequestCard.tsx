import { fullNameOf } from 'app/foundation/sharedTypes';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesomeIconNames,
  IconType,
  StaffLabel,
  TouchButton,
} from 'app/kit';
import { formatNote } from 'app/notes';
import { StyleSheet, View } from 'react-native';
import type { SwapMarketStaffMemberRequest } from '../types';

type StaffRequestCardProps = {
  request: SwapMarketStaffMemberRequest;
  /** From 1, in the order in which they asked. */
  position: number;
  needsAdmin: boolean;
  /** Missing where the person may not choose them. */
  onSelect?: () => void;
};

/** Somebody who wants a posted shift, and what they say to it. */
export function StaffRequestCard({
  request: { StaffMember: staff, Notes },
  position,
  needsAdmin,
  onSelect,
}: StaffRequestCardProps) {
  const notes = Notes ?? [];
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <DozaraText style={styles.position}>{position}</DozaraText>
        <View style={styles.staff}>
          <StaffLabel staff={staff} />
          {/* Two people may share an abbreviation. */}
          <DozaraText>{fullNameOf(staff)}</DozaraText>
        </View>
        {needsAdmin && (
          <DozaraIcon
            iconName={FontAwesomeIconNames.Warning}
            iconSize="14px"
            iconType={IconType.FontAwesome5}
            overrideColor={Colors.Grey}
          />
        )}
      </View>
      <View style={styles.row}>
        <DozaraText style={styles.caption}>Note:</DozaraText>
        <View style={styles.notes}>
          {notes.map(({ Note }, index) => (
            <DozaraText key={index} style={styles.note}>
              {formatNote(Note)}
            </DozaraText>
          ))}
        </View>
      </View>
      {onSelect && (
        <TouchButton
          accessibilityLabel={`Select Staff: ${fullNameOf(staff)}`}
          onPress={onSelect}
          style={styles.select}
        >
          <DozaraText style={styles.selectText}>SELECT STAFF</DozaraText>
        </TouchButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.White },
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 12, paddingVertical: 8 },
  position: {
    minWidth: 24,
    alignSelf: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: Colors.LightGrey,
    textAlign: 'center',
  },
  staff: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  caption: { color: Colors.DisabledDarkerGrey, fontWeight: 'bold' },
  notes: { flex: 1 },
  note: { color: Colors.DisabledDarkerGrey },
  select: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: appTheme.colors.coolGray[200],
  },
  selectText: { color: appTheme.colors.letters.primary, fontWeight: '600' },
});
