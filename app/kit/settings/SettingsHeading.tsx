import { DozaraText } from 'app/kit/text/DozaraText';
import { appTheme } from 'app/kit/theme/theme';
import { StyleSheet } from 'react-native';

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
