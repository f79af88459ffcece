import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import { Pressable, StyleSheet, View } from 'react-native';
import type { MessageRow } from './conversationRules';
import { MessageRowView } from './MessageRowView';

/** More than the highest screen shows. */
const SHOWN = 30;

/** As the service masks them, below a cover: a touch anywhere leads to where they are unlocked. */
export function HiddenMessages({ rows }: { rows: MessageRow[] }) {
  return (
    <View style={styles.area}>
      {rows.slice(-SHOWN).map((row) => (
        <MessageRowView isHidden key={row.key} row={row} />
      ))}
      <Pressable
        accessibilityLabel="Messages are hidden. Unlock them"
        accessibilityRole="button"
        onPress={() => eventEmitter.emit(REVEAL_HIDDEN_DATA_EVENT)}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', paddingBottom: 12 },
});
