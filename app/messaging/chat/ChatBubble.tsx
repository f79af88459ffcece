import { Colors } from 'app/kit';
import { memo, type ReactNode } from 'react';
import { type ColorValue, type DimensionValue, StyleSheet, View } from 'react-native';

export type Alignment = 'left' | 'right';

interface ChatBubbleProps {
  alignment: Alignment;
  style: { backgroundColor: ColorValue; maxWidth?: DimensionValue };
  /** What lies behind the bubble: it cuts the tail out. */
  coveredBackgroundColor?: ColorValue;
  children: ReactNode;
}

const TAIL = 8;

export function ChatBubble({
  alignment,
  style: { backgroundColor, maxWidth },
  coveredBackgroundColor = Colors.LightBlueGray,
  children,
}: ChatBubbleProps) {
  const isLeft = alignment === 'left';
  return (
    <View style={[styles.row, !isLeft && styles.mirrored, { maxWidth }]}>
      <Tail color={backgroundColor} coveredColor={coveredBackgroundColor} isLeft={isLeft} />
      <View
        style={[
          styles.bubble,
          isLeft ? styles.leftBubble : styles.rightBubble,
          { backgroundColor },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

interface TailProps {
  isLeft: boolean;
  color: ColorValue;
  coveredColor: ColorValue;
}

/** Stays as it is while a list uses its bubble again for other messages. */
const Tail = memo(({ isLeft, color, coveredColor }: TailProps) => (
  <View style={[styles.tail, { backgroundColor: color }]}>
    <View
      style={[
        styles.cut,
        isLeft ? styles.cutLeft : styles.cutRight,
        { backgroundColor: coveredColor },
      ]}
    />
  </View>
));

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  mirrored: { flexDirection: 'row-reverse' },
  tail: { width: TAIL, height: TAIL },
  cut: { flex: 1 },
  cutLeft: { borderTopRightRadius: TAIL },
  cutRight: { borderTopLeftRadius: TAIL },
  bubble: {
    flexShrink: 1,
    minWidth: 0,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  leftBubble: { borderTopLeftRadius: 0 },
  rightBubble: { borderTopRightRadius: 0 },
});
