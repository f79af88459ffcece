import type { RootState } from 'app/foundation/state';
import type { ContactTag, MessageRecipient } from '../data/records';

interface Recipients {
  /** To whom the new message goes. */
  selectedContacts: readonly MessageRecipient[];
  selectedTags: readonly ContactTag[];
  /** Who carries them. Without any, everybody is offered. */
  appliedContactTags: readonly MessageRecipient[];
}

const initialState: Recipients = {
  selectedContacts: [],
  selectedTags: [],
  appliedContactTags: [],
};

/** Every new message begins with nobody. */
export const setSelectedContacts = (contacts: readonly MessageRecipient[]) =>
  ({ type: 'SET_SELECTED_CONTACTS', payload: contacts }) as const;

/** Tags never go without those who carry them: else the wrong people would be listed. */
export const applyContactTags = (tags: readonly ContactTag[], contacts: MessageRecipient[]) =>
  ({ type: 'SET_SELECTED_CONTACT_TAGS_APPLIED', payload: { tags, contacts } }) as const;

export const resetFilterContactTagsState = () =>
  ({ type: 'RESET_FILTER_CONTACT_TAGS_STATE' }) as const;

type RecipientsAction = ReturnType<
  typeof setSelectedContacts | typeof applyContactTags | typeof resetFilterContactTagsState
>;

export function recipientsReducer(
  state: Recipients = initialState,
  action: RecipientsAction,
): Recipients {
  switch (action.type) {
    case 'SET_SELECTED_CONTACTS':
      return { ...state, selectedContacts: action.payload };
    case 'SET_SELECTED_CONTACT_TAGS_APPLIED': {
      const { tags, contacts } = action.payload;
      return { ...state, selectedTags: tags, appliedContactTags: contacts };
    }
    case 'RESET_FILTER_CONTACT_TAGS_STATE':
      return { ...initialState, selectedContacts: state.selectedContacts };
    default:
      return state;
  }
}

export const getSelectedContacts = (state: RootState) => state.recipients.selectedContacts;
export const getSelectedTags = (state: RootState) => state.recipients.selectedTags;
export const getAppliedContactTags = (state: RootState) => state.recipients.appliedContactTags;
