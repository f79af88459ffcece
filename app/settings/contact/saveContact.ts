import type { AppThunk } from 'app/foundation/state';
import { answerTo, askAfresh, getOwnAct, type Outcome, outcomeOf } from 'app/session/server';
import type { ContactDraft } from '../state';
import { type ContactInformationResponse, contactInformationApi } from './api';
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
    const act = getOwnAct();
    const readContact = () => dispatch(askAfresh(question, { companyKey }));
    const known = await answerTo(readContact(), act);
    if (known.end !== 'done') return known;

    const submittedContactInformation = toSubmitted(
      known.answer as ContactInformationResponse,
      draft,
    );
    const save = () =>
      dispatch(update.initiate({ companyKey, submittedContactInformation })).unwrap();
    // The service may write a number in its own way.
    const wasDone = async () => !hasChanges(await readContact(), draft) || undefined;
    return outcomeOf(save, { wasDone, isSetting: true }, act);
  };
