import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { DozaraText } from '../text/DozaraText';

type TextChipProps = {
  numberOfLines?: number;
  ellipsizeMode?: 'clip' | 'tail';
  style: StyleProp<TextStyle>;
  children: string;
};

/** A chip of nothing but text is a single element: schedules draw hundreds while they scroll. */
export function TextChip({ numberOfLines = 1, style, ...props }: TextChipProps) {
  return <DozaraText {...props} numberOfLines={numberOfLines} style={[styles.chip, style]} />;
}

const styles = StyleSheet.create({
  chip: {
    padding: 5,
    borderRadius: 3,
    // Without it iOS draws the corners of a text's background square.
    ...Platform.select({ ios: { overflow: 'hidden' } }),
  },
});
