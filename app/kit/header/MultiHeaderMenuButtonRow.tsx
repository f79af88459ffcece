import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type MultiHeaderMenuButtonRowProps = { align?: 'left' | 'right'; children?: ReactNode };

export function MultiHeaderMenuButtonRow({
  align = 'right',
  children,
}: MultiHeaderMenuButtonRowProps) {
  const buttons = Children.toArray(children);
  return (
    <View style={[styles.row, align === 'left' && styles.left]}>
      {buttons.map((button, index) => (
        <View key={index} style={index < buttons.length - 1 && styles.closer}>
          {button}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  left: { justifyContent: 'flex-start' },
  closer: { marginRight: -5 },
});
