import type { RootState } from 'app/foundation/state';
import type { ContactTag, MessageRecipient } from '../data/records';

declare module 'app/foundation/state' {
  interface RootState {
    recipients: ReturnType<typeof recipientsReducer>;
  }
}

/** Whom the page of recipients offers. */
interface ContactFilter {
  selectedTags: readonly ContactTag[];
  /** Who carries them, which may be nobody. Without tags, everybody is offered. */
  appliedContactTags: readonly MessageRecipient[];
}

const initialState: ContactFilter = { selectedTags: [], appliedContactTags: [] };

/** Tags never go without those who carry them: else the wrong people would be listed. */
export const applyContactTags = (
  tags: readonly ContactTag[],
  contacts: readonly MessageRecipient[],
) => ({ type: 'SET_SELECTED_CONTACT_TAGS_APPLIED', payload: { tags, contacts } }) as const;

export const resetFilterContactTagsState = () =>
  ({ type: 'RESET_FILTER_CONTACT_TAGS_STATE' }) as const;

type FilterAction = ReturnType<typeof applyContactTags | typeof resetFilterContactTagsState>;

export function recipientsReducer(
  state: ContactFilter = initialState,
  action: FilterAction,
): ContactFilter {
  switch (action.type) {
    case 'SET_SELECTED_CONTACT_TAGS_APPLIED': {
      const { tags, contacts } = action.payload;
      return { selectedTags: tags, appliedContactTags: contacts };
    }
    case 'RESET_FILTER_CONTACT_TAGS_STATE':
      return initialState;
    default:
      return state;
  }
}

export const getSelectedTags = (state: RootState) => state.recipients.selectedTags;
export const getAppliedContactTags = (state: RootState) => state.recipients.appliedContactTags;
