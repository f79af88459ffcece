import { useAppSelector } from 'app/foundation/state';
import type { KeptPlace } from 'app/kit';
import { getCurrentUser } from 'app/session/users';
import { useMemo } from 'react';
import type {
  MessageDto,
  MessageThread,
  OutgoingMessage,
  ReadReceiptDto,
  ThreadName,
} from '../state';
import { findReceiptOfOther, nameReader, toChatEntries } from './conversationRules';
import { HiddenMessages } from './HiddenMessages';
import { MessageList } from './MessageList';

interface ConversationProps {
  name: ThreadName;
  thread: MessageThread | undefined;
  messages: MessageDto[];
  receipts: ReadReceiptDto[];
  outgoing: OutgoingMessage[];
  firstNewKey: number | undefined;
  isHidden: boolean;
  place: KeptPlace<string>;
}

export function Conversation(props: ConversationProps) {
  const { name, thread, messages, receipts, outgoing, firstNewKey, isHidden, place } = props;
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  const entries = useMemo(() => toChatEntries(messages, outgoing), [messages, outgoing]);
  const receiptOfOther = thread && findReceiptOfOther(thread, receipts, userKey);
  const reader = thread && nameReader(thread, receiptOfOther);
  const marks = useMemo(
    () => ({ userKey, firstNewKey, receiptOfOther, reader }),
    [userKey, firstNewKey, receiptOfOther, reader],
  );
  return isHidden ? (
    <HiddenMessages entries={entries} marks={marks} />
  ) : (
    <MessageList entries={entries} marks={marks} name={name} place={place} />
  );
}
