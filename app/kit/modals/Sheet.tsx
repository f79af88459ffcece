import { StyleSheet, View, type ViewProps } from 'react-native';
import { appTheme } from '../theme/theme';
import { FirstStop } from './FirstStop';
import { useSafeInsets } from './useSafeInsets';

type SheetProps = ViewProps & {
  /** Where no title says what has opened. Spoken on phones. */
  name?: string;
};

/** All that comes up from the bottom of the screen to be chosen from: people know it by its look. */
export function Sheet({ name, style, children, ...props }: SheetProps) {
  const insets = useSafeInsets();
  return (
    <View {...props} style={[styles.sheet, { paddingBottom: 8 + insets.bottom }, style]}>
      {name && <FirstStop name={name} style={styles.name} />}
      <View style={styles.handle} />
      {children}
    </View>
  );
}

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
  handle: {
    width: 40,
    height: 4,
    marginVertical: 8,
    alignSelf: 'center',
    borderRadius: 2,
    backgroundColor: appTheme.colors.muted[300],
  },
});
