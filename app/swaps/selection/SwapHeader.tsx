import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { SwappedEntry } from '../state';
import { MovedAssignment } from './MovedAssignment';

type SwapHeaderProps = { titleText: string; scheduleEntry: SwappedEntry };

/** What a step is about. */
export function SwapHeader({ titleText, scheduleEntry }: SwapHeaderProps) {
  return (
    <View style={styles.header}>
      <DozaraText accessibilityRole="header" style={styles.title}>
        {titleText}
      </DozaraText>
      <MovedAssignment scheduleEntry={scheduleEntry} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    gap: 8,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: appTheme.colors.coolGray[200],
  },
  title: { fontSize: 16, textAlign: 'center' },
});
