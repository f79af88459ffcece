import { StyleSheet } from 'react-native';
import { Failure, type FailureProps } from './Failure';

type FailedPageProps = FailureProps & {
  /** For what can't be had by another try, and leads elsewhere. */
  buttonTitle?: string;
};

/** Stands where something would be that could not be loaded. */
export const FailedPage = (props: FailedPageProps) => (
  <Failure {...props} messageStyle={styles.message} style={styles.page} />
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  message: { maxWidth: 320, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
