import { Colors } from 'app/kit/theme/colors';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StandardActionButton } from './StandardActionButton';

/** At the end of a page: what the person can do with it. */
export function ButtonBar({ children }: { children: ReactNode }) {
  return <View style={styles.bar}>{children}</View>;
}

/** Fills its share of the bar. */
export function BarButton(props: ComponentProps<typeof StandardActionButton>) {
  return (
    <View style={styles.cell}>
      <StandardActionButton {...props} isCentered isFullWidth />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderTopWidth: 1,
    borderTopColor: Colors.MediumLightGrey,
    backgroundColor: Colors.White,
  },
  cell: { flex: 1 },
});
