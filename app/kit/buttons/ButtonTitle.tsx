import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ProgressBar } from '../loading/ProgressBar';
import { DozaraText } from '../text/DozaraText';
import { buttonTitle } from './buttonShape';

type ButtonTitleProps = {
  title: string;
  color: string;
  busy: boolean;
  style?: StyleProp<TextStyle>;
};

/** While it's busy, a spinner hangs before the words and takes no room: no button changes its size at a press. */
export const ButtonTitle = ({ title, color, busy, style }: ButtonTitleProps) => (
  <View style={styles.words}>
    {busy && <ProgressBar color={color} style={styles.spinner} />}
    <DozaraText style={[buttonTitle, { color }, style]}>{title}</DozaraText>
  </View>
);

const SPINNER_SIZE = 20;

const styles = StyleSheet.create({
  words: { flexShrink: 1 },
  /** Small enough for the button's own margin, where the words fill all the rest. */
  spinner: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: -SPINNER_SIZE,
    transform: [{ scale: 0.65 }],
  },
});
