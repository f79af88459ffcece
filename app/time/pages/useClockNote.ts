import { tellFailure } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { useNoteDraft } from 'app/notes';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate, useDiscardQuestion } from 'app/session/navigation';
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { ADD_NOTE } from '../clock/followUp';
import { beginClockPress } from '../punching/clockPress';
import { saveTimeClockNote } from '../punching/punches';
import type { ClockPress } from '../state';
import { leaveNotePage, type NotePageParams } from './leaveNotePage';
import { useWayBackToQuestion } from './useWayBackToQuestion';

/** The page closes once the service has the note. Until then what was typed stays, for another try. */
export function useClockNote(params: NotePageParams) {
  const { isClockIn, timePunchEventKey, punchName } = params;
  const dispatch = useThunkDispatch();
  // Its owner may be in another company by the time the page closes.
  const [companyKey] = useState(useAppSelector(getSelectedCompanyOrThrow).CompanyKey);
  const draftKey = `clock ${isClockIn ? 'in' : 'out'} ${companyKey} ${timePunchEventKey}`;
  const { note, write, send, forget } = useNoteDraft(draftKey);
  const { isBusy: isSaving, run } = useOneAtATime();
  const isSettled = useRef(false);
  const leadBack = useWayBackToQuestion({
    punchName,
    told: isClockIn ? 'Successfully Clocked In' : 'Clock Out Successful!',
    button: ADD_NOTE,
    to: navigate('NoteEntryPage', { params }),
    isSettled: () => isSettled.current,
  });

  function leave(press: ClockPress) {
    isSettled.current = true;
    Keyboard.dismiss();
    dispatch(leaveNotePage(press, params));
  }
  useDiscardQuestion(note !== '', {
    ...DISCARD,
    onDiscard: forget,
    leave: () => leave(dispatch(beginClockPress())),
    isSending: isSaving,
  });

  async function deliver() {
    const outcome = await dispatch(saveTimeClockNote(isClockIn, timePunchEventKey, note));
    if (outcome.end !== 'done') tellFailure('Note Not Saved', outcome);
    return outcome.end === 'done';
  }
  async function save() {
    const press = dispatch(beginClockPress());
    const isSaved = await run(() => {
      isSettled.current = true;
      return send(deliver);
    });
    if (isSaved) leave(press);
    if (isSaved !== false) return;
    isSettled.current = false;
    leadBack();
  }
  return { note, write, isSaving, save };
}

const DISCARD = {
  title: 'Note Not Saved',
  message: 'Are you sure you wish to discard this note?',
};
