import { tellFailure } from 'app/answers';
import type { AppThunk, RootState } from 'app/foundation/state';
import { AlertLevel, CommonDismissibleAlert, ModalManager } from 'app/kit';
import { navigationSelectors } from 'app/session/place';
import { renewed, within } from 'app/session/server';
import { saveTimeClockNote } from '../punching/punches';
import type { ClockPress, CurrentTimePunch, TimeClockNotePromptInfo } from '../state';

/** A longer one could be refused once the person has gone. */
export const MAX_NOTE_LENGTH = 250;

/** In an alert, until it is saved or the person wants none. What was typed stays for another try. */
export const askForClockNote =
  (
    press: ClockPress,
    { isClockIn, isEarly }: TimeClockNotePromptInfo,
    { TimePunchEventKey: punchKey }: CurrentTimePunch,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!punchKey) return;
    const direction = isClockIn ? 'in' : 'out';
    const title = isClockIn ? 'Clock In Note' : 'Clock Out Note';
    const subTitle = `You are clocked ${direction}. Please enter a note for clocking ${direction} ${isEarly ? 'early' : 'late'}`;
    let note = '';
    let answer = await askForText(title, subTitle, note);

    while (answer.end !== 'cancel' && !isSigningOut(getState())) {
      note = answer.text;
      if (answer.end === 'ok') {
        const save = saveTimeClockNote(isClockIn, punchKey, note);
        const outcome = await within(renewed(press), () => dispatch(save));
        if (outcome.end === 'done') return;
        await tellFailure('Note Not Saved', outcome);
      }
      answer = await askForText(title, subTitle, note);
    }
  };

/** Then the app closes its alerts, and whoever signs in next must not be asked. */
export const isSigningOut = (state: RootState) =>
  navigationSelectors.getCurrentRouteName(state) === 'Logout';

async function askForText(title: string, subtitle: string, defaultValue: string) {
  const alert = ModalManager.present(ModalManager.buildInstance<string>(), {
    BodyComponent: CommonDismissibleAlert,
    bodyProps: {
      ...{ title, subtitle, defaultValue, okLabel: 'Submit', cancelLabel: 'Cancel' },
      alertLevel: AlertLevel.Info,
      isDualButtons: true,
      isInputPrompt: true,
      maxLengthTextInput: MAX_NOTE_LENGTH,
    },
    animationType: 'fade',
    position: 'center',
    onBackButtonPress: () => alert.dismiss(),
    onBackdropPress: () => alert.dismiss(),
  });
  const end = await alert.promise.then(
    () => 'ok' as const,
    () => (alert.isClosed ? 'closed' : 'cancel'),
  );
  return { end, text: alert.resolveValue ?? defaultValue };
}
