import { RequestStatusType } from 'app/foundation/sharedTypes';
import { appTheme, DozaraText, lineBelow } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { isPending } from '../../state';
import type { RequestBundleLogsData } from '../bundleRecords';

type RequestLogHeaderProps = { data: RequestBundleLogsData; isFromActionNeeded?: boolean };

/** Where the bundle stands in its workflow. */
export function RequestLogHeader({ data, isFromActionNeeded = false }: RequestLogHeaderProps) {
  const { status, currentRequestWorkflowStepName: step } = data;
  return (
    <View style={styles.header}>
      <Line label="Request #:" value={String(data.requestId)} />
      <Line label="Workflow:" value={data.requestWorkflowName} />
      <Line label="Approver:" value={data.assignedApprovalUserName} />
      {status !== RequestStatusType.Approved && (
        <Line
          label="Current Step:"
          value={step && isFromActionNeeded && isPending(status) ? countStep(data) : step}
        />
      )}
    </View>
  );
}

/** Such as "Manager (Step 2 of 3)". */
function countStep({
  currentRequestWorkflowStepName: name,
  currentRequestWorkflowStepOrder: order,
  totalNumberOfRequestWorkflowSteps: count,
}: RequestBundleLogsData) {
  return `${name} (Step ${(order ?? 0) + 1} of ${count})`;
}

function Line({ label, value }: { label: string; value?: string | null }) {
  if (!value) return null;
  return (
    <View style={styles.line}>
      <DozaraText style={styles.label}>{label}</DozaraText>
      <DozaraText style={styles.value}>{value}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    gap: 2,
    paddingHorizontal: 15,
    paddingVertical: 8,
    ...lineBelow,
  },
  line: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  label: { color: appTheme.colors.muted[600], fontSize: 14, lineHeight: 20 },
  value: { flexShrink: 1, fontSize: 14, fontWeight: '600', lineHeight: 20 },
});
