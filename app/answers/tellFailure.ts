import { type AlertAnswer, ColorScheme, DismissibleAlert, DozaraToast } from 'app/kit';
import type { Outcome } from 'app/session/server';

type Buttons = { okLabel?: string; cancelLabel?: string; showCancel?: boolean };

/** An alert that shows again as a message if the phone was put down before anybody had read it. */
export async function tellUntilRead(
  title: string,
  description: string,
  buttons: Buttons = { showCancel: false },
): Promise<AlertAnswer> {
  const answer = await DismissibleAlert.ask(title, description, buttons);
  if (answer === 'closed') {
    DozaraToast.show({ title, description, colorScheme: ColorScheme.Danger });
  }
  return answer;
}

/** `title` says what was refused. Of a lost answer nobody can say that. */
export function tellFailure(
  title: string,
  { end, reason }: Exclude<Outcome, { end: 'done' }>,
): void {
  tellUntilRead(end === 'refused' ? title : 'No Answer', reason);
}
