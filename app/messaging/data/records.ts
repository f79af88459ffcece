import type { ContactType } from 'app/foundation/sharedTypes';
import type { TagRecord } from 'app/kit';

/** Whom a message can be written to, and whoever is in a thread. */
export interface MessageRecipient {
  /** Of a tag: its `tagKey` as text. */
  key: string;
  name: string;
  contactType: ContactType;
  tagKey?: number;
  /** Hex digits without a "#". Members of a thread have no colours. */
  foregroundTextColor?: string | null;
  backgroundColor?: string | null;
}

type MemberDto = { Key: string; Name: string | null };

/** As the service sends it. */
export interface MessageThreadDto {
  MessageThreadKey: number;
  UserRecipients?: (MemberDto | null)[] | null;
  GroupRecipients?: (MemberDto | null)[] | null;
  StaffTagRecipients?: ({ TagKey: number; Name: string } | null)[] | null;
  [field: string]: unknown;
}

export interface MessageThread {
  messageThreadKey: number;
  subject?: string | null;
  /** HTML that people wrote: only `MessageText` may show it. */
  previewText?: string | null;
  hasUnreadMessages: boolean;
  isArchived: boolean;
  dateLastMessageSentUtc?: string | null;
  dateModifiedUtc: string;
  canUserReply: boolean;
  /** The person themself is among them. */
  userRecipients: MessageRecipient[];
  groupRecipients: MessageRecipient[];
  staffTagRecipients: MessageRecipient[];
}

export interface MessageDto {
  MessageKey: number;
  /** HTML that people wrote. Of a file: its name in square brackets. */
  Content: string;
  DateCreatedUtc: string;
  CreatedBy: MemberDto;
  UploadedAttachmentKey?: string | null;
  UploadedAttachmentFilename?: string | null;
  /** A `VirusScanStatus` of `app/attachments`. */
  UploadedAttachmentVirusScanningStatus?: number | null;
}

/** The last message of a thread that somebody has read. */
export interface ReadReceiptDto {
  UserKey: string;
  MessageKey: number;
  DateReadUtc?: string | null;
}

/** Narrows down whom one can write to. */
export type ContactTag = TagRecord & { TagKey: number };
