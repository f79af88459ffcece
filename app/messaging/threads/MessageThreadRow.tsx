import { useDateForCompany } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText, MessageText, NamedPicture, TouchButton } from 'app/kit';
import { ArchivableRow } from 'app/kit/motion';
import type { Company } from 'app/session/companies';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { STUCK } from '../sending/stuckWords';
import { getStuckState, type MessageThread } from '../state';
import { MemberNames } from './MemberNames';
import { getNamesOfOthers } from './members';

export interface ThreadRowLook {
  company: Company;
  userKey: string | undefined;
  isInArchive: boolean;
  /** Rows stand further to the right then. */
  isSelecting: boolean;
  /** Patient data are hidden: a row can only be opened. */
  isLocked: boolean;
  /** Whether it says how many members have no room. */
  isCounted: boolean;
  onPress: (key: number) => void;
  onMove: (keys: number[]) => void;
}

type MessageThreadRowProps = ThreadRowLook & { thread: MessageThread };

export const MessageThreadRow = memo(function MessageThreadRow(props: MessageThreadRowProps) {
  const { thread, isInArchive, isLocked, onMove } = props;
  const { messageThreadKey: key } = thread;
  if (isLocked) return <Content {...props} />;
  return (
    <ArchivableRow isInArchive={isInArchive} itemKey={key} onMove={() => onMove([key])}>
      <Content {...props} />
    </ArchivableRow>
  );
});

function Content({ thread, userKey, ...look }: MessageThreadRowProps) {
  const { messageThreadKey: key, hasUnreadMessages: isUnread, subject, previewText } = thread;
  const { company, isSelecting, isCounted, onPress } = look;
  const names = useMemo(() => getNamesOfOthers(thread, userKey), [thread, userKey]);
  const date = useDateForCompany(thread.dateLastMessageSentUtc, company);
  const name = { companyKey: company.CompanyKey, messageThreadKey: key };
  const stuckState = useAppSelector((state) => getStuckState(state, name));
  return (
    <TouchButton
      onPress={() => onPress(key)}
      style={[styles.row, isSelecting && styles.besideSelector]}
      testID={`MessageThread:${key}`}
    >
      <NamedPicture
        name={isUnread ? 'Unread' : undefined}
        style={[styles.dot, isUnread && styles.unread]}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          <MemberNames
            key={String(isSelecting)}
            isBold={isUnread}
            isCounted={isCounted}
            names={names}
          />
          <DozaraText style={styles.date}>{date}</DozaraText>
        </View>
        <View style={styles.line}>
          <DozaraText numberOfLines={1} style={[styles.subject, !subject && styles.nothing]}>
            {subject || '(no subject)'}
          </DozaraText>
          {stuckState && <DozaraText style={styles.stuck}>{STUCK[stuckState]}</DozaraText>}
        </View>
        <MessageText html={previewText ?? ''} isPreview style={styles.preview} />
      </View>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingVertical: 10,
    paddingRight: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.LightGrey,
    backgroundColor: Colors.White,
  },
  besideSelector: { paddingRight: 42 },
  dot: { width: 10, height: 10, marginHorizontal: 5, marginTop: 6, borderRadius: 5 },
  unread: { backgroundColor: Colors.Blue },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', gap: 8 },
  date: { color: Colors.DarkGrey, fontSize: 14, lineHeight: 22 },
  subject: { flex: 1, fontSize: 15, lineHeight: 20 },
  stuck: { color: Colors.Danger, fontSize: 14, lineHeight: 20 },
  nothing: { color: Colors.DarkGrey },
  preview: { minHeight: 20, color: Colors.DarkGrey, fontSize: 14, lineHeight: 20 },
});
