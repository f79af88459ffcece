import { appTheme, Colors, DozaraText, StaffLabel } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { NotifyStaffMember } from '../../state';

type RequestFormStaffMemberProps = {
  staff: NotifyStaffMember | undefined;
  /** How many others there are. */
  badgeCount?: number;
};

/** The first of those whom a request is told to, or nothing. */
export function RequestFormStaffMember({ staff, badgeCount = 0 }: RequestFormStaffMemberProps) {
  if (!staff) return null;
  const { abbreviation, style } = staff;
  return (
    <View style={styles.row}>
      <StaffLabel
        staff={{
          Abbreviation: abbreviation,
          Style: {
            ColorBackgroundHex: style?.colorBackgroundHex,
            ColorForegroundHex: style?.colorForegroundHex,
          },
        }}
      />
      <BadgeCountOverflow badgeCount={badgeCount} overflow={10_000} />
    </View>
  );
}

type BadgeCountOverflowProps = { badgeCount: number; overflow: number };

function BadgeCountOverflow({ badgeCount, overflow }: BadgeCountOverflowProps) {
  if (badgeCount <= 0) return null;
  return (
    <View style={styles.badge}>
      <DozaraText style={styles.count}>{`+${Math.min(badgeCount, overflow - 1)}`}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: appTheme.colors.primary[500],
    borderRadius: 999,
    backgroundColor: Colors.White,
  },
  count: { color: appTheme.colors.letters.primary, fontSize: 12, fontWeight: '600' },
});
