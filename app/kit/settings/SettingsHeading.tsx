import { StyleSheet } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { appTheme } from '../theme/theme';

export function SettingsHeading({ text }: { text: string }) {
  return (
    <DozaraText accessibilityRole="header" style={styles.heading}>
      {text}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  heading: {
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 8,
    color: appTheme.colors.coolGray[600],
    fontSize: 13,
  },
});
