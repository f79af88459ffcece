import { useAppSelector } from 'app/foundation/state';
import { getCurrentUser } from 'app/session/users';
import { useMemo } from 'react';
import type {
  MessageDto,
  MessageThread,
  ReadReceiptDto,
  ThreadName,
  UnsentMessage,
} from '../state';
import { findReceiptOfOther, toMessageRows } from './conversationRules';
import { HiddenMessages } from './HiddenMessages';
import { MessageList } from './MessageList';

interface ConversationProps {
  name: ThreadName;
  thread: MessageThread | undefined;
  messages: MessageDto[];
  receipts: ReadReceiptDto[];
  unsent: UnsentMessage[];
  firstNewKey: number | undefined;
  isHidden: boolean;
}

export function Conversation(props: ConversationProps) {
  const { name, thread, messages, receipts, unsent, firstNewKey, isHidden } = props;
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  const receiptOfOther = thread && findReceiptOfOther(thread, receipts, userKey);
  const rows = useMemo(
    () => toMessageRows({ messages, unsent, userKey, firstNewKey, receiptOfOther }),
    [messages, unsent, userKey, firstNewKey, receiptOfOther],
  );
  return isHidden ? <HiddenMessages rows={rows} /> : <MessageList name={name} rows={rows} />;
}
