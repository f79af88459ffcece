import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type AlertCardProps = {
  /** Spoken when it opens; the message where there is no title. */
  name?: string | null;
  testProperty?: string;
  style: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  title?: ReactNode;
  buttons?: ReactNode;
  children: ReactNode;
};

/**
 * The card of every alert. Where the room is short, as with the keyboard open, the gaps above and
 * below give way first; then the content scrolls, and title and buttons stay in view.
 */
export function AlertCard({
  name,
  testProperty = 'Alert:Dialog',
  style,
  contentStyle,
  title,
  buttons,
  children,
}: AlertCardProps) {
  return (
    <View pointerEvents="box-none" style={styles.column}>
      <View pointerEvents="none" style={styles.gap} />
      <View
        accessibilityLabel={name || undefined}
        aria-modal
        role="alertdialog"
        style={[styles.card, style]}
        testID={testProperty}
      >
        {title}
        <ScrollView
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps="handled"
          style={[styles.content, contentStyle]}
        >
          {children}
        </ScrollView>
        {buttons}
      </View>
      <View pointerEvents="none" style={styles.gap} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  gap: { flexBasis: 106, flexShrink: 1000, minHeight: 8 },
  card: { flexShrink: 1, overflow: 'hidden' },
  content: { flexGrow: 0, flexShrink: 1 },
});
