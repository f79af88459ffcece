import type { FileAttachment } from 'app/attachments';
import type { AppThunk } from 'app/foundation/state';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { getMessagingArgs } from '../data/messagingArgs';
import {
  fetchMessageThreads,
  getThreadList,
  type MessageRecipient,
  type MessageThread,
  refreshMessageThreads,
} from '../state';
import { attachmentBody } from './attachmentBody';

export interface NewMessage {
  userKeys: string[];
  groupKeys: string[];
  /** The `tagKey` of each. */
  staffTagKeys: number[];
  subject?: string;
  /** Not sent where a file goes. */
  content?: string;
  attachment?: Pick<FileAttachment, 'name' | 'uploadedAttachmentKey'>;
  sendAsEmail: boolean;
}

/** Once it's done, the answer has the key of the new thread. */
export const createMessage =
  (message: NewMessage): AppThunk<Promise<Outcome<{ MessageThreadKey: number } | null>>> =>
  async (dispatch, getState) => {
    const args = getMessagingArgs(getState());
    const known = getThreadList(getState(), args)?.threads;
    const { userKeys, groupKeys, staffTagKeys, subject, content, attachment } = message;
    const body = {
      Users: userKeys,
      Groups: groupKeys,
      StaffTagKeys: staffTagKeys,
      Subject: subject,
      SendAsEmail: message.sendAsEmail,
      ...(attachment ? attachmentBody(attachment) : { Content: content }),
    };
    let found: MessageThread | undefined;
    const change = Api._postJson<{ MessageThreadKey: number }>(
      `messaging/${encodeURIComponent(args.companyKey)}/messages/create`,
      body,
      { expects: ['MessageThreadKey'] },
    );
    const outcome = await outcomeOf(change, {
      async wasDone() {
        if (!known) return undefined;
        const newestKey = Math.max(0, ...Object.keys(known).map(Number));
        const threads = await fetchMessageThreads(args);
        found = threads.find((one) => one.messageThreadKey > newestKey && isOf(message, one));
        return found !== undefined;
      },
    });
    if (outcome.end !== 'done') return outcome;
    dispatch(refreshMessageThreads());
    return found ? { end: 'done', answer: { MessageThreadKey: found.messageThreadKey } } : outcome;
  };

function isOf({ userKeys, groupKeys, staffTagKeys, subject }: NewMessage, thread: MessageThread) {
  const isAmong = (members: MessageRecipient[]) => (key: string | number) =>
    members.some((member) => member.key === String(key));
  return (
    (thread.subject ?? '') === (subject ?? '') &&
    userKeys.every(isAmong(thread.userRecipients)) &&
    groupKeys.every(isAmong(thread.groupRecipients)) &&
    staffTagKeys.every(isAmong(thread.staffTagRecipients))
  );
}
