import { tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { AlertLevel, DismissibleAlert } from 'app/kit';
import { renewed, within } from 'app/session/server';
import { saveTimeClockNote } from '../punching/punches';
import type { ClockPress, CurrentTimePunch, TimeClockNotePromptInfo } from '../state';
import { aboutPunch, withPunch } from './aboutPunch';

/** A longer one could be refused once the person has gone. */
export const MAX_NOTE_LENGTH = 250;

/** In an alert, until it is saved or the person wants none. What was typed stays for another try. */
export const askForClockNote =
  (
    press: ClockPress,
    { isClockIn, isEarly }: TimeClockNotePromptInfo,
    punch: CurrentTimePunch,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { TimePunchEventKey: punchKey } = punch;
    if (!punchKey) return;
    const about = dispatch(aboutPunch(press, punch));
    const direction = isClockIn ? 'in' : 'out';
    const title = isClockIn ? 'Clock In Note' : 'Clock Out Note';
    const question = `You are clocked ${direction}. Please enter a note for clocking ${direction} ${isEarly ? 'early' : 'late'}`;
    let note = '';

    while (true) {
      const { answer, text } = await askForText(title, withPunch(about, question), note);
      if (answer === 'cancel') return;
      note = text;
      if (answer === 'closed') continue;
      const save = saveTimeClockNote(isClockIn, punchKey, note);
      const outcome = await within(renewed(about), () => dispatch(save));
      if (outcome.end === 'done') return;
      await tellFailure('Note Not Saved', outcome);
    }
  };

async function askForText(title: string, question: string, atFirst: string) {
  const alert = DismissibleAlert.alert(title, question, {
    level: AlertLevel.Info,
    okLabel: 'Submit',
    cancelLabel: 'Cancel',
    textEntry: { atFirst, maxLength: MAX_NOTE_LENGTH },
  });
  const answer = await DismissibleAlert.answerTo(alert);
  return { answer, text: alert.resolveValue ?? atFirst };
}
