import { lazy } from 'app/session/navigation/screens';

export const ComposeMessageBody = lazy(() => import('./ComposeMessageBody'), 'ComposeMessageBody');

export const composeScreens = {
  ComposeMessageContacts: lazy(() => import('./ComposeMessageContacts'), 'ComposeMessageContacts'),
  ComposeMessageBody,
  FilterContactTags: lazy(() => import('./FilterContactTags'), 'FilterContactTags'),
  SelectedRecipients: lazy(() => import('./SelectedRecipients'), 'SelectedRecipients'),
};
