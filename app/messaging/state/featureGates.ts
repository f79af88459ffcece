import { FeatureKey } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { isFeatureEnabled } from 'app/session/auth/state';
import {
  isMessageAttachmentsEnabled as isEnabledInCompany,
  isSendEmailsFromMessagesEnabled,
} from 'app/session/navItems/state';

export const isMessageAttachmentsEnabled = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.MessageAttachmentsHyperlinks) && isEnabledInCompany(state);

export const isSendEmailFromMessagedEnabled = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.SendEmailsFromMessages) &&
  isSendEmailsFromMessagesEnabled(state);
