import {
  BasicButton,
  Colors,
  DozaraText,
  EditableFlatList,
  HeardText,
  TagLabel,
  TouchButton,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

type Notice = { key: number; title: string };

const TAG = {
  Category: 'Unit',
  Label: 'Recovery',
  Style: { ColorBackgroundHex: '1D5A96', ColorForegroundHex: 'FFFFFF' },
};

export function EditableLists() {
  const [isEditing, setIsEditing] = useState(false);
  const [notices, setNotices] = useState(() => makeNotices(5000));
  const [outcome, setOutcome] = useState('5,000 rows');
  return (
    <GallerySection title="Editable list">
      <GalleryItem name="EditableFlatList">
        <View style={styles.buttons}>
          <BasicButton
            onPress={() => setIsEditing(!isEditing)}
            style={styles.button}
            title="Select"
          />
          <BasicButton
            onPress={() => setNotices(makeNotices(notices.length + 1))}
            style={styles.button}
            title="Reload with a new one"
          />
          <BasicButton
            onPress={() => setNotices(notices.slice(1))}
            style={styles.button}
            title="Remove the first"
          />
        </View>
        <HeardText style={styles.outcome}>{outcome}</HeardText>
        <View style={styles.list}>
          <EditableFlatList
            actionButtonProps={{
              title: 'Archive Selected',
              textColor: Colors.White,
              backgroundColor: Colors.Red,
            }}
            editing={isEditing}
            flatListProps={{
              data: notices,
              keyExtractor: keyOf,
              renderItem: ({ item }) => (
                <Row notice={item} onPress={() => setOutcome(`${item.title} opened`)} />
              ),
            }}
            getItemLabel={titleOf}
            onActionPressed={(selected) => {
              setIsEditing(false);
              setOutcome(`Archived: ${selected.map(titleOf).join(', ') || 'none'}`);
            }}
            onCancelEditing={() => setIsEditing(false)}
          />
        </View>
      </GalleryItem>
    </GallerySection>
  );
}

function Row({ notice, onPress }: { notice: Notice; onPress: () => void }) {
  return (
    <TouchButton onPress={onPress} style={styles.row}>
      <DozaraText style={styles.title}>{notice.title}</DozaraText>
      <TagLabel tag={TAG} />
    </TouchButton>
  );
}

/** New objects each time, the latest first, as an answer of the service brings them. */
function makeNotices(count: number): Notice[] {
  return Array.from({ length: count }, (_, index) => ({
    key: count - index,
    title: `Notice ${count - index}`,
  }));
}

const keyOf = (notice: Notice) => String(notice.key);
const titleOf = (notice: Notice) => notice.title;

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { paddingHorizontal: 14, borderWidth: 1, borderColor: '#ccc' },
  outcome: { paddingVertical: 12 },
  list: { height: 500, borderWidth: 1, borderColor: '#ccc' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 12,
    paddingRight: 42,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.LightGrey,
  },
  title: { fontWeight: '600' },
});
