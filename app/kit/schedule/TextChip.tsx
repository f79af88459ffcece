import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { DozaraText } from '../text/DozaraText';

type TextChipProps = {
  /** By `saidInFull`. */
  accessibilityLabel?: string;
  numberOfLines?: number;
  style: StyleProp<TextStyle>;
  children: string;
};

/**
 * A chip of nothing but text is a single element: schedules draw hundreds while they scroll. Of a code every letter
 * counts: the name beside it gives way, and where even that is too little, no dots take the room of its letters.
 */
export function TextChip({
  accessibilityLabel,
  numberOfLines = 1,
  style,
  children,
}: TextChipProps) {
  const isCode = children.length <= LONGEST_CODE;
  return (
    <DozaraText
      accessibilityLabel={accessibilityLabel}
      ellipsizeMode={isCode ? 'clip' : 'tail'}
      numberOfLines={numberOfLines}
      style={[styles.chip, style, isCode && styles.whole]}
    >
      {children}
    </DozaraText>
  );
}

/** In letters, such as "MBRO" or "ICU OC". */
const LONGEST_CODE = 8;

const styles = StyleSheet.create({
  chip: {
    padding: 5,
    borderRadius: 3,
    // Without it iOS draws the corners of a text's background square.
    ...Platform.select({ ios: { overflow: 'hidden' } }),
  },
  whole: { flexShrink: 0 },
});
