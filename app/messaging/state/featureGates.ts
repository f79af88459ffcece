import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import {
  isMessageAttachmentsEnabled as isEnabledInCompany,
  isSendEmailsFromMessagesEnabled,
} from 'app/session/navItems';

export const isMessageAttachmentsEnabled = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.MessageAttachmentsHyperlinks) && isEnabledInCompany(state);

export const isSendEmailFromMessagedEnabled = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.SendEmailsFromMessages) &&
  isSendEmailsFromMessagesEnabled(state);

/** Whether one can filter the recipients by tags, and look through those who are chosen. */
export const isRecipientFilteringEnabled = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.MobileMessageRecipientFilteringAndEditing);
