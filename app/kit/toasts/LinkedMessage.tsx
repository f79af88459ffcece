import { StyleSheet } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { useHeard } from '../text/useHeard';
import { themeColor } from '../theme/theme';

type LinkedMessageProps = { text: string; link: string; onPressLink: () => void };

/** The title of a toast that leads to where something can be set up. */
export function LinkedMessage({ text, link, onPressLink }: LinkedMessageProps) {
  // The toast around it knows the words of none but plain titles.
  useHeard('news', `${text} ${link}`);
  return (
    <DozaraText style={styles.text}>
      {text}{' '}
      <DozaraText accessibilityRole="link" onPress={onPressLink} style={styles.link}>
        {link}
      </DozaraText>
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 20 },
  link: { color: themeColor('info.700'), textDecorationLine: 'underline' },
});
