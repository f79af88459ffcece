import { appTheme, Colors, DozaraIcon, DozaraText, IconColorType } from 'app/kit';
import type { Company } from 'app/session/companies';
import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type { ThreadName } from '../state';
import { ChatMessage } from './ChatMessage';
import { type ChatEntry, describePlace, type Marks } from './conversationRules';
import { describeReading, describeSending } from './messageTimes';
import { OutgoingState } from './OutgoingState';

interface MessageRowProps {
  company: Company;
  message: ChatEntry;
  previous: ChatEntry | undefined;
  marks: Marks;
  /** Keeps off what follows. The list itself can't: it would not count that as its own. */
  isLast?: boolean;
  /** What didn't arrive can be sent again there. */
  name?: ThreadName;
  isHidden?: boolean;
}

/** A browser names a message as a whole. Phones can't name what has links within, and say it before the words. */
const IS_BROWSER = Platform.OS === 'web';

/** A message with what stands above and below it. */
export const MessageRow = memo(function MessageRow(props: MessageRowProps) {
  const { company, message, previous, marks, isLast, name, isHidden = false } = props;
  const place = describePlace(message, previous, marks);
  const { isOwn, isFirstOfSender, readAtUtc } = place;
  const writer = isOwn ? 'You' : (message.CreatedBy.Name ?? undefined);
  const time = place.hasTime && describeSending(message.DateCreatedUtc, company);
  return (
    <View
      {...(IS_BROWSER && ({ 'aria-label': writer, role: 'group' } as const))}
      style={[
        styles.row,
        isOwn && styles.own,
        isFirstOfSender && styles.apart,
        isLast && styles.last,
      ]}
    >
      {place.isFirstNew && <NewMessagesLine />}
      {time ? <DozaraText style={styles.time}>{time}</DozaraText> : null}
      {isFirstOfSender && !isOwn && (
        <DozaraText aria-hidden style={styles.sender}>
          {message.CreatedBy.Name}
        </DozaraText>
      )}
      <ChatMessage
        alignment={isOwn ? 'right' : 'left'}
        isHidden={isHidden}
        message={message}
        writer={IS_BROWSER ? undefined : writer}
      />
      {readAtUtc ? (
        <DozaraText style={styles.read}>
          {`Read ${describeReading(readAtUtc, message.DateCreatedUtc, company)}`}
          {marks.reader && ` by ${marks.reader}`}
        </DozaraText>
      ) : null}
      {message.outgoing && <OutgoingState name={name} outgoing={message.outgoing} />}
    </View>
  );
});

function NewMessagesLine() {
  const caret = <DozaraIcon iconColor={IconColorType.PRIMARY} iconName="caret-down" />;
  return (
    <View style={styles.new}>
      <View style={styles.line} />
      {caret}
      <DozaraText style={styles.newText}>New Messages</DozaraText>
      {caret}
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', paddingTop: 2, paddingHorizontal: 12 },
  own: { alignItems: 'flex-end' },
  apart: { paddingTop: 8 },
  last: { paddingBottom: 12 },
  new: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 16,
    marginBottom: 8,
  },
  line: { flex: 1, height: 1, backgroundColor: Colors.Blue },
  newText: { color: appTheme.colors.letters.primary, fontSize: 13, fontWeight: 'bold' },
  time: {
    alignSelf: 'center',
    marginTop: 8,
    marginBottom: 8,
    color: appTheme.colors.muted[600],
    fontSize: 13,
    lineHeight: 16,
  },
  sender: {
    marginBottom: 4,
    marginLeft: 12,
    color: Colors.DarkGrey,
    fontSize: 13,
    lineHeight: 16,
  },
  read: {
    marginTop: 2,
    marginRight: 12,
    color: appTheme.colors.muted[600],
    fontSize: 12,
    fontStyle: 'italic',
  },
});
