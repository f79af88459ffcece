import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type MultiHeaderMenuButtonRowProps = { align?: 'left' | 'right'; children?: ReactNode };

/** Several header buttons, as close together as their touch areas allow. */
export function MultiHeaderMenuButtonRow({
  align = 'right',
  children,
}: MultiHeaderMenuButtonRowProps) {
  return <View style={[styles.row, align === 'left' && styles.left]}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  left: { justifyContent: 'flex-start' },
});
