import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet } from 'react-native';

/** At the top of a page of the time clock: green on the way in, red on the way out. */
export const ClockTitle = ({ title, isOut = false }: { title: string; isOut?: boolean }) => (
  <DozaraText accessibilityRole="header" style={[styles.title, isOut && styles.out]}>
    {title}
  </DozaraText>
);

const { danger, success } = appTheme.colors.letters;

const styles = StyleSheet.create({
  title: {
    paddingVertical: 10,
    color: success,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  out: { color: danger },
});
