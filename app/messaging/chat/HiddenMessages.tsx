import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import { useAppSelector } from 'app/foundation/state';
import { Pressable, readableWidth } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { type ChatEntry, keyOfEntry, type Marks } from './conversationRules';
import { MessageRow } from './MessageRow';

/** More than the highest screen shows. */
const SHOWN = 30;

/** What the service doesn't have yet, it can't mask. */
const MASKED = '******';

/** As the service masks them, below a cover: a touch anywhere leads to where they are unlocked. */
export function HiddenMessages({ entries, marks }: { entries: ChatEntry[]; marks: Marks }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const shown = entries.slice(-SHOWN);
  return (
    <View style={styles.area}>
      <View aria-hidden style={readableWidth}>
        {shown.map((entry, index) => (
          <MessageRow
            company={company}
            isHidden
            key={keyOfEntry(entry)}
            marks={marks}
            message={entry.outgoing ? mask(entry) : entry}
            previous={shown[index - 1]}
          />
        ))}
      </View>
      <Pressable
        accessibilityLabel="Messages are hidden. Unlock them"
        accessibilityRole="button"
        onPress={() => eventEmitter.emit(REVEAL_HIDDEN_DATA_EVENT)}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const mask = (entry: ChatEntry): ChatEntry => ({
  ...entry,
  Content: MASKED,
  UploadedAttachmentFilename: MASKED,
});

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', paddingBottom: 12 },
});
