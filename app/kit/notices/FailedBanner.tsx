import { StyleSheet } from 'react-native';
import { Colors } from '../theme/colors';
import { Failure, type FailureProps } from './Failure';

/** Above something that is there, but old or not complete because a load failed. */
export const FailedBanner = (props: FailureProps) => (
  <Failure {...props} messageStyle={styles.message} style={styles.banner} />
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: Colors.WarningYellow,
  },
  message: { flex: 1, fontSize: 14, lineHeight: 19 },
});
