import type { ReactNode } from 'react';
import {
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { FirstStop } from '../modals/FirstStop';

type AlertCardProps = {
  /** Spoken by browsers when it opens; the message where there is no title. */
  name?: string | null;
  testProperty?: string;
  style: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  title?: ReactNode;
  /** There is nothing but text in it, and phones read all of it when it opens. */
  isMessage?: boolean;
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
  isMessage = false,
  buttons,
  children,
}: AlertCardProps) {
  const content = (
    <ScrollView
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.content, contentStyle]}
    >
      {children}
    </ScrollView>
  );
  return (
    <View pointerEvents="box-none" style={styles.column}>
      <View pointerEvents="none" style={styles.gap} />
      <View {...dialogNamed(name)} style={[styles.card, style]} testID={testProperty}>
        {(isMessage || title) && (
          <FirstStop style={styles.firstStop}>
            {title}
            {isMessage && content}
          </FirstStop>
        )}
        {!isMessage && content}
        {buttons}
      </View>
      <View pointerEvents="none" style={styles.gap} />
    </View>
  );
}

const IS_BROWSER = Platform.OS === 'web';

/** On phones its name would be a stop of its own, and then be read once more. */
const dialogNamed = (name?: string | null) =>
  IS_BROWSER
    ? ({ 'aria-label': name || undefined, 'aria-modal': true, role: 'alertdialog' } as const)
    : {};

const styles = StyleSheet.create({
  column: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  gap: { flexBasis: 106, flexShrink: 1000, minHeight: 8 },
  card: { flexShrink: 1, overflow: 'hidden' },
  firstStop: { flexShrink: 1 },
  content: { flexGrow: 0, flexShrink: 1 },
});
