import { useKeptFresh } from 'app/answers';
import { useHubEvent } from 'app/foundation/hubEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getCurrentUser } from 'app/session/users';
import { useMemo, useState } from 'react';
import { useMessagingArgs } from '../data/messagingArgs';
import { findArrived } from '../sending/findArrived';
import {
  getUnsentMessages,
  type MessageDto,
  refreshMessages,
  refreshReadReceipts,
  type ThreadName,
  useMessagesQuery,
  useReadReceiptsQuery,
} from '../state';

/** All that a chat shows, kept up to date while it's open. */
export function useConversation(messageThreadKey: number) {
  const { companyKey, phiEnabled } = useMessagingArgs();
  const thread = useMemo(() => ({ companyKey, messageThreadKey }), [companyKey, messageThreadKey]);
  const receipts = useReadReceiptsQuery(thread);

  // Asking for the messages moves one's own receipt: it tells what was new only if it comes first.
  const [isReceiptKnown, setIsReceiptKnown] = useState(false);
  if (!isReceiptKnown && (receipts.isSuccess || receipts.isError)) setIsReceiptKnown(true);
  const messages = useMessagesQuery(
    { ...thread, phiEnabled },
    { skip: !isReceiptKnown, refetchOnMountOrArgChange: true },
  );

  const held = messages.currentData ?? NONE;
  useKeptFresh(messages, 0);
  useConversationEvents(thread, held);
  const unsent = useUnsentMessages(thread, held);
  return { thread, receipts: receipts.currentData ?? NONE, messages, unsent };
}

const NONE: never[] = [];

/** Without those that the service has told of already. */
function useUnsentMessages(thread: ThreadName, messages: MessageDto[]) {
  const all = useAppSelector((state) => getUnsentMessages(state, thread));
  const userKey = useAppSelector(getCurrentUser)?.UserKey;
  return useMemo(
    () =>
      all.filter(
        (unsent) =>
          unsent.state === 'refused' ||
          unsent.state === 'unknown' ||
          !findArrived(unsent, messages, userKey),
      ),
    [all, messages, userKey],
  );
}

function useConversationEvents(thread: ThreadName, messages: MessageDto[]) {
  const { companyKey, messageThreadKey } = thread;
  const dispatch = useThunkDispatch();
  const isThisThread = (key?: string) => key === String(messageThreadKey);

  // Whoever allows no notifications hears nothing else of a new message.
  useHubEvent('realTimeHub', 'BadgeCountsChanged', (key) => {
    if (key === companyKey) dispatch(refreshMessages(messageThreadKey));
  });
  useHubEvent('messagingHub', 'MessageChanged', (_companyKey, key) => {
    if (isThisThread(key)) dispatch(refreshMessages(messageThreadKey));
  });
  useHubEvent('messagingHub', 'ReadReceiptChanged', (_companyKey, key) => {
    if (isThisThread(key)) dispatch(refreshReadReceipts(messageThreadKey));
  });
  useHubEvent('uploadedAttachmentHub', 'VirusScanStatusChanged', (key) => {
    const isHere = messages.some(({ UploadedAttachmentKey }) => UploadedAttachmentKey === key);
    if (isHere) dispatch(refreshMessages(messageThreadKey));
  });
}
