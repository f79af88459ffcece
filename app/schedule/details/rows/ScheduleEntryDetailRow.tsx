import { DozaraText, lineBelow } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { ScheduleEntryDetailRowProps } from './detailRowItem';
import { ItemValueComponent } from './ItemValueComponent';

export function ScheduleEntryDetailRow(props: ScheduleEntryDetailRowProps) {
  const { item } = props;
  return (
    <View style={styles.row}>
      <DozaraText style={styles.label}>{item.label}</DozaraText>
      <View style={styles.value}>
        <ItemValueComponent {...props} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    paddingVertical: 8,
    ...lineBelow,
  },
  label: { width: '40%', paddingRight: 8, fontWeight: 'bold' },
  value: { width: '60%', alignItems: 'flex-end' },
});
