import { HeardText } from 'app/kit';
import { StyleSheet } from 'react-native';

/** The menu leads to a page that the company hasn't got. */
export const NoSuchPage = ({ title }: { title: string }) => (
  <HeardText kind="problem" style={styles.text}>
    Your company has no {title} page. Please contact your administrator.
  </HeardText>
);

const styles = StyleSheet.create({
  text: { margin: 'auto', padding: 24, fontSize: 16, textAlign: 'center' },
});
