import { Colors } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { WarningLine } from './WarningLine';

/** Above a list: choosing some of it takes an administrator as well. */
export const AdminApprovalStrip = () => (
  <View style={styles.strip}>
    <WarningLine text="Admin Approval Required" />
  </View>
);

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    padding: 8,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
});
