import { StyleSheet } from 'react-native';
import { Colors } from '../theme/colors';
import { readableWidth } from '../theme/readableWidth';
import { Failure, type FailureProps } from './Failure';

/** Above something that is there, but old or not complete because a load failed. */
export const FailedBanner = (props: FailureProps) => (
  <Failure {...props} messageStyle={styles.message} style={styles.banner} />
);

const ROOM_FOR_BUTTON = 100;

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: Colors.WarningYellow,
  },
  /** On a tablet the button stands beside it, not at the other end of the screen. */
  message: {
    flex: 1,
    maxWidth: readableWidth.maxWidth - ROOM_FOR_BUTTON,
    fontSize: 14,
    lineHeight: 19,
  },
});
