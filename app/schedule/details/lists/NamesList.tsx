import { Colors, DozaraText, lineBelow, PageScroll } from 'app/kit';
import { StyleSheet, View } from 'react-native';

type NamedItem = { key: string; name: string };

type NamesListProps = {
  items: NamedItem[];
  /** Rows stay of one height, and longer names are cut. */
  isOneLine?: boolean;
};

export function NamesList({ items, isOneLine = false }: NamesListProps) {
  return (
    <PageScroll style={styles.page}>
      {items.map(({ key, name }) => (
        <View key={key} style={[styles.row, isOneLine && styles.oneLine]}>
          <DozaraText numberOfLines={isOneLine ? 1 : undefined} style={styles.name}>
            {name}
          </DozaraText>
        </View>
      ))}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  row: {
    minHeight: 60,
    justifyContent: 'center',
    paddingHorizontal: 15,
    paddingVertical: 8,
    ...lineBelow,
  },
  oneLine: { height: 60 },
  name: { fontSize: 14 },
});
