import { useDateForCompany } from 'app/foundation/dates';
import {
  getConfirmationStatusDisplayItem,
  NotificationCenterItemType,
} from 'app/foundation/sharedTypes';
import { Colors, DozaraText, NamedPicture, TouchButton } from 'app/kit';
import { ArchivableRow } from 'app/kit/motion';
import type { Company } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import type { NotificationCenterItem } from '../types';

interface NoticeRowProps {
  notice: NotificationCenterItem;
  company: Company;
  isInArchive: boolean;
  /** Rows stand further to the right then. */
  isSelecting: boolean;
  onPress: (key: number) => void;
  onMove: (keys: number[]) => void;
}

export function NoticeRow(props: NoticeRowProps) {
  const { notice, company, isInArchive, isSelecting, onPress, onMove } = props;
  const { NotificationCenterItemKey: key, Title, IsRead, ConfirmationStatus } = notice;
  const date = useDateForCompany(notice.DateCreatedUtc, company);
  const status = ConfirmationStatus && getConfirmationStatusDisplayItem(ConfirmationStatus);
  const hasSubtitle =
    notice.NotificationCenterItemType !== NotificationCenterItemType.AssignmentsAndChanges;
  return (
    <ArchivableRow isInArchive={isInArchive} itemKey={key} onMove={() => onMove([key])}>
      <TouchButton
        onPress={() => onPress(key)}
        style={[styles.row, isSelecting && styles.besideSelector]}
        testID={`Notice:${key}`}
      >
        <NamedPicture
          name={IsRead ? undefined : 'Unread'}
          style={[styles.dot, !IsRead && styles.unread]}
        />
        <View style={styles.texts}>
          <View style={styles.line}>
            <DozaraText numberOfLines={2} style={[styles.title, !IsRead && styles.bold]}>
              {Title}
            </DozaraText>
            <DozaraText style={styles.date}>{date}</DozaraText>
          </View>
          {hasSubtitle && notice.Subtitle ? (
            <DozaraText numberOfLines={2} style={styles.subtitle}>
              {notice.Subtitle}
            </DozaraText>
          ) : null}
          {status ? (
            <DozaraText style={[styles.status, status.style]}>{status.label}</DozaraText>
          ) : null}
        </View>
      </TouchButton>
    </ArchivableRow>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingRight: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.LightGrey,
  },
  besideSelector: { paddingRight: 42 },
  dot: { width: 10, height: 10, margin: 5, borderRadius: 5 },
  unread: { backgroundColor: Colors.LightBlue },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  title: { flex: 1, fontSize: 16 },
  bold: { fontWeight: 'bold' },
  date: { color: Colors.DarkGrey, fontSize: 14 },
  subtitle: { color: Colors.DarkGrey, fontSize: 14 },
  status: { fontSize: 14, fontWeight: 'bold', textAlign: 'right' },
});
