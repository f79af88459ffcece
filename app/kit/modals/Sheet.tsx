import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { appTheme } from '../theme/theme';
import { FirstStop } from './FirstStop';
import { useSafeInsets } from './useSafeInsets';

const MARGIN = 8;

type SheetProps = ViewProps & {
  /** Where no title says what has opened. Spoken on phones. */
  name?: string;
  /** Where no button does it. */
  onCancel?: () => void;
};

/** All that comes up from the bottom of the screen to be chosen from: people know it by its look. */
export function Sheet({ name, onCancel, style, children, ...props }: SheetProps) {
  const insets = useSafeInsets();
  return (
    <View {...props} style={[styles.sheet, { paddingBottom: MARGIN + insets.bottom }, style]}>
      {name && <FirstStop name={name} style={styles.name} />}
      <View style={styles.handle} />
      {children}
      {onCancel && Platform.OS === 'ios' && <SpokenCancel onPress={onCancel} />}
    </View>
  );
}

/** VoiceOver finds neither a button "Back" nor what lies around the sheet. */
const SpokenCancel = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    accessibilityLabel="Cancel"
    accessibilityRole="button"
    onPress={onPress}
    style={styles.spokenCancel}
  />
);

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxWidth: 560,
    maxHeight: '80%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: appTheme.colors.white,
    boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.24)',
  },
  /** Around the handle. */
  name: { position: 'absolute', top: 0, right: 0, left: 0, height: 20 },
  /** In the margin at its end: nobody sees it. */
  spokenCancel: { position: 'absolute', right: 0, bottom: 0, left: 0, height: MARGIN },
  handle: {
    width: 40,
    height: 4,
    marginVertical: 8,
    alignSelf: 'center',
    borderRadius: 2,
    backgroundColor: appTheme.colors.muted[300],
  },
});
