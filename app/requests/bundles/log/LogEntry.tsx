import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { isDefined } from 'app/foundation/records';
import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { appTheme, DozaraText } from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RequestBundleLogItem } from '../bundleRecords';

type LogEntryProps = { entry: RequestBundleLogItem; company: CompanyDateConventions };

/** What somebody did or said, and when. */
export const LogEntry = memo(function LogEntry({ entry, company }: LogEntryProps) {
  const { timestampLocal, userName, requestBundleEventType: event, note } = entry;
  const isEvent = isDefined(event);
  const time = new DozaraDate(timestampLocal);
  return (
    <View style={styles.entry}>
      <DozaraText style={styles.time}>
        {time.formatAsLowerAbbreviatedMeridiemForCompany(company, true)}
      </DozaraText>
      <View style={styles.content}>
        <View style={styles.heading}>
          <DozaraText style={styles.user}>{userName}</DozaraText>
          {isEvent && (
            <DozaraText style={[styles.event, { color: EVENT_COLORS[event] }]}>
              {entry.requestBundleEventName?.toUpperCase()}
            </DozaraText>
          )}
        </View>
        {note && (
          <DozaraText selectable style={[styles.note, isEvent && styles.noteOfEvent]}>
            {isEvent ? note : `"${note}"`}
          </DozaraText>
        )}
      </View>
    </View>
  );
});

const { letters, muted, darkText } = appTheme.colors;

const EVENT_COLORS: { [Event in RequestBundleEvent]?: string } = {
  [RequestBundleEvent.ApprovedByAdmin]: letters.success,
  [RequestBundleEvent.ApprovedFromDeletedScheduleEntry]: letters.success,
  [RequestBundleEvent.AdvanceRequestInWorkflow]: letters.success,
  [RequestBundleEvent.RejectedByAdmin]: letters.danger,
};

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  time: { width: 60, paddingTop: 4, color: muted[600], fontSize: 14 },
  content: { flex: 1, gap: 4 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  user: {
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: muted[300],
    borderRadius: 4,
    fontSize: 14,
  },
  event: { fontSize: 13, fontWeight: 'bold' },
  note: { color: darkText, fontSize: 15, fontStyle: 'italic', lineHeight: 20 },
  noteOfEvent: { color: muted[600] },
});
