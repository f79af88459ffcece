import { RequestStatusType } from 'app/foundation/sharedTypes';
import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { StatusIcon } from './StatusIcon';

const { success, warning, danger, gray } = appTheme.colors;

const BACKGROUNDS: { [Status in RequestStatusType]?: string } = {
  [RequestStatusType.Approved]: success[100],
  [RequestStatusType.PendingAdminApproval]: warning[100],
  [RequestStatusType.PendingStaffApproval]: warning[100],
  [RequestStatusType.DeniedByAdmin]: danger[100],
  [RequestStatusType.DeniedByStaff]: danger[100],
  [RequestStatusType.Canceled]: gray[100],
  [RequestStatusType.PendingRejected]: danger[100],
  [RequestStatusType.Returned]: warning[500],
};

type DozaraStatusBarProps = { status: RequestStatusType; description: string };

/** Across the top of a request's screen; nothing for a status that the app doesn't know. */
export function DozaraStatusBar({ status, description }: DozaraStatusBarProps) {
  const backgroundColor = BACKGROUNDS[status];
  if (!backgroundColor) return null;
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <StatusIcon status={status} />
      <DozaraText style={styles.description}>{description}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  description: { marginHorizontal: 8, fontSize: 12, fontWeight: '700', lineHeight: 16 },
});
