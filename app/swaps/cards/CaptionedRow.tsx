import { appTheme, DozaraText } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A line of a swap: what it is called, and its value. */
export function CaptionedRow({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <DozaraText style={styles.caption}>{caption}</DozaraText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 5,
  },
  caption: { width: 100, flexShrink: 0, color: appTheme.colors.coolGray[600] },
});
