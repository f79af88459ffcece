import { Colors, DozaraText } from 'app/kit';
import { FlatList, StyleSheet, View } from 'react-native';

type NamedItem = { key: string; name: string };

type NamesListProps = {
  items: NamedItem[];
  /** Rows stay of one height, and longer names are cut. */
  isOneLine?: boolean;
};

export function NamesList({ items, isOneLine = false }: NamesListProps) {
  return (
    <FlatList
      data={items}
      ItemSeparatorComponent={Separator}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => (
        <View style={[styles.row, isOneLine && styles.oneLine]}>
          <DozaraText numberOfLines={isOneLine ? 1 : undefined} style={styles.name}>
            {item.name}
          </DozaraText>
        </View>
      )}
      style={styles.page}
    />
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  row: { minHeight: 60, justifyContent: 'center', paddingHorizontal: 15, paddingVertical: 8 },
  oneLine: { height: 60 },
  name: { fontSize: 14 },
  separator: { height: 1, backgroundColor: Colors.LightGrey },
});
