import type { AppThunk } from 'app/foundation/state';
import { askAfresh, type Outcome, outcomeOf } from 'app/session/server';
import type { ContactDraft } from '../state';
import { contactInformationApi } from './api';
import { hasChanges, toSubmitted } from './contactFields';

const {
  contactInformationGetContactInformation: question,
  contactInformationUpdateContactInformation: update,
} = contactInformationApi.endpoints;

/**
 * Changes what this person has changed, and nothing that others have since: the service takes every field
 * for a new value.
 */
export const saveContact =
  (companyKey: string, draft: ContactDraft): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const readContact = () => dispatch(askAfresh(question, { companyKey }));
    async function save() {
      const submittedContactInformation = toSubmitted(await readContact(), draft);
      return dispatch(update.initiate({ companyKey, submittedContactInformation })).unwrap();
    }
    return outcomeOf(save, {
      // The service may write a number in its own way.
      wasDone: async () => !hasChanges(await readContact(), draft) || undefined,
    });
  };
