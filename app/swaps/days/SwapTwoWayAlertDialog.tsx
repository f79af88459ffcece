import { buildValidationMessageHtml, ConflictMessage, type ConflictSubjects } from 'app/conflicts';
import { appTheme, Colors, DismissibleAlert, PageScroll } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { ScheduleEntryConflictDto } from '../state';

type AlertDialogProps = { entry: ScheduleEntryConflictDto; subjects: ConflictSubjects };

/** Shows all that speaks against a trade; nothing where nothing does. */
export function showAlertsOf(entry: ScheduleEntryConflictDto, subjects: ConflictSubjects): void {
  if (entry.AssignmentConflictReasons.length === 0) return;
  DismissibleAlert.alert('Alerts', <SwapTwoWayAlertDialog entry={entry} subjects={subjects} />, {
    okLabel: 'Close',
    showCancel: false,
    titleBackgroundColor: Colors.ConflictRed,
  });
}

function SwapTwoWayAlertDialog({ entry, subjects }: AlertDialogProps) {
  return (
    <PageScroll style={styles.area}>
      {buildValidationMessageHtml(entry.AssignmentConflictReasons, subjects).map(
        (pieces, index) => (
          <View key={index} style={[styles.reason, index > 0 && styles.ruled]}>
            <ConflictMessage pieces={pieces} />
          </View>
        ),
      )}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  area: { maxHeight: 300 },
  reason: { paddingHorizontal: 16, paddingVertical: 10 },
  ruled: { borderTopWidth: 1, borderTopColor: appTheme.colors.coolGray[200] },
});
