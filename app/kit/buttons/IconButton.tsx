import { StyleSheet } from 'react-native';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { TouchButton, type TouchButtonProps } from './TouchButton';

type IconButtonProps = Omit<TouchButtonProps, 'accessibilityLabel'> & {
  /** Spoken. */
  name: string;
};

/** Shows nothing but its icon, with room for a finger. */
export const IconButton = ({ name, style, ...props }: IconButtonProps) => (
  <TouchButton {...props} accessibilityLabel={name} style={[styles.button, style]} />
);

const styles = StyleSheet.create({
  button: {
    width: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
