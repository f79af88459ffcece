import { Colors, DozaraText, scheduleFormatters } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamRow } from './teams';
import type { Room } from './types';

const { formatColor } = scheduleFormatters;

type Style = TeamRow['style'];

type CardProps = {
  room?: Room;
  team: readonly TeamRow[];
  /** Between the room and its team. */
  times?: ReactNode;
  /** Below the team. */
  children?: ReactNode;
};

/** A room, and who works there. */
export const Card = ({ room, team, times, children }: CardProps) => (
  <View style={styles.card}>
    <RoomTitle room={room} />
    {times}
    {team.map(({ role, name, style }, position) => (
      <ListItemGroup key={position}>
        <ListItem label={role} style={style} value={name} />
      </ListItemGroup>
    ))}
    {children}
  </View>
);

const RoomTitle = ({ room }: { room?: Room }) => {
  const color = formatColor(room?.Style?.Color);
  return (
    <View
      style={[styles.cell, { backgroundColor: formatColor(room?.Style?.BackgroundColor) }]}
      testID="AssignmentCard:Room"
    >
      {!room?.IsDisplayRoomOnly && (
        <DozaraText style={[styles.label, { color }]}>LOCATION</DozaraText>
      )}
      <DozaraText style={[styles.value, styles.bold, { color }]}>{room?.DisplayName}</DozaraText>
    </View>
  );
};

/** Cells that share a line. */
export const ListItemGroup = ({ children }: { children: ReactNode }) => (
  <View style={styles.group}>{children}</View>
);

type ListItemProps = { label: string; value?: string | null; style?: Style; isFirst?: boolean };

export function ListItem({ label, value, style, isFirst = true }: ListItemProps) {
  const color = formatColor(style?.Color);
  const backgroundColor = formatColor(style?.BackgroundColor);
  return (
    <View style={[styles.cell, !isFirst && styles.next, { backgroundColor }]}>
      <DozaraText style={[styles.label, { color }]}>{label}</DozaraText>
      <DozaraText style={[styles.value, { color }]}>{value}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 10,
    marginBottom: 10,
    borderWidth: 1,
    borderColor: Colors.BorderColorGrey,
    borderRadius: 4,
    backgroundColor: Colors.White,
    overflow: 'hidden',
  },
  group: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: Colors.MediumLightGrey,
  },
  cell: { flex: 1, gap: 2, paddingHorizontal: 10, paddingVertical: 6 },
  next: { borderLeftWidth: 1, borderLeftColor: Colors.MediumLightGrey },
  label: { fontSize: 11 },
  value: { fontSize: 15 },
  bold: { fontWeight: 'bold' },
});
