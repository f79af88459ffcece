import { hideFailure, showFailure, tellDone } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { useCloseScreen } from 'app/session/navigation';
import { beginAct, within } from 'app/session/server';
import { Keyboard } from 'react-native';
import { type ContactDraft, forgetContactDraft } from '../state';
import { saveContact } from './saveContact';

const NOT_SAVED = 'Contact Information Not Saved';

/** Sends what was changed and closes the page; after a failure all of it is still there. */
export function useContactUpdate(companyKey: string) {
  const dispatch = useThunkDispatch();
  const close = useCloseScreen();
  const { isBusy: isSending, run } = useOneAtATime();

  async function update(draft: ContactDraft) {
    hideFailure(NOT_SAVED);
    // One could go on typing into what is already on its way.
    Keyboard.dismiss();
    const act = beginAct();
    const outcome = await within(act, () => dispatch(saveContact(companyKey, draft)));
    if (outcome.end !== 'done') {
      showFailure(NOT_SAVED, outcome);
      return;
    }
    dispatch(forgetContactDraft(companyKey, draft));
    close();
    tellDone('Contact Information Updated', act);
  }

  return { isSending, update: (draft: ContactDraft) => run(() => update(draft)) };
}
