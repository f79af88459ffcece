import { comingDetails } from 'app/session/navigation/screens';

export const ComposeMessageBody = comingDetails('New Message');

export const composeScreens = {
  ComposeMessageContacts: comingDetails('New Message'),
  ComposeMessageBody,
  FilterContactTags: comingDetails('Filter Contacts'),
  SelectedRecipients: comingDetails('Recipients'),
};
