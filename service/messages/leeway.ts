import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

const thread: Leeway = {
  instants: 'DateLastMessageSentUtc DateModifiedUtc',
  ifAny: 'Subject',
  isUnordered: true,
};

const contact: Leeway = { isUnordered: true };

export const messageLeeways: Leeways = {
  'GET messaging/*/messageThreads': thread,
  'GET messaging/*/messageThreads/page': { inside: { MessageThreads: thread } },
  'GET messaging/*/messageThreads/*/messages': {
    instants: 'DateCreatedUtc',
    ifAny: 'UploadedAttachmentKey UploadedAttachmentFilename',
    isUnordered: true,
  },
  'GET messaging/*/messageThreads/*/readReceipts': {
    instants: 'DateReadUtc',
    ifAny: 'DateReadUtc',
  },
  'POST messaging/*/messageThreads/*/archive': unread,
  'GET messaging/*/contacts': { inside: { Users: contact, Groups: contact, Tags: contact } },
};
