import { type AlertAnswer, ColorScheme, DismissibleAlert, DozaraToast } from 'app/kit';
import {
  type Act,
  getNamesElsewhere,
  getOwnAct,
  type Outcome,
  withItsNames,
} from 'app/session/server';

type Look = Parameters<typeof DismissibleAlert.ask>[2];

/** An alert that shows again as a message if the phone was put down before anybody had read it. */
export async function tellUntilRead(
  title: string,
  description: string,
  look: Look = { showCancel: false },
  /** Of the message. */
  colorScheme: ColorScheme = ColorScheme.Danger,
): Promise<AlertAnswer> {
  const answer = await DismissibleAlert.ask(title, description, look);
  if (answer === 'closed') DozaraToast.show({ title, description, colorScheme });
  return answer;
}

type Failure = Exclude<Outcome, { end: 'done' }>;

/** `title` says what was refused. Of a lost answer nobody can say that. */
export function tellFailure(title: string, failure: Failure, look?: Look): Promise<AlertAnswer> {
  return tellUntilRead(titleOf(title, failure), failure.reason, look);
}

/** The same where nothing has to be read before the person can go on. */
export function showFailure(title: string, failure: Failure): void {
  const { act, reason } = failure;
  // Whoever saw the record while it was told may open the next one at once.
  const isNamed = !act || getNamesElsewhere(act).length > 0;
  DozaraToast.show({
    id: failureId(title, act),
    title: titleOf(title, failure),
    description: reason,
    describe: isNamed ? undefined : () => withItsNames(act, reason),
    colorScheme: ColorScheme.Danger,
  });
}

/** The next try has begun: what became of the last one is no longer true. What is told of other records stays. */
export const hideFailure = (title: string) => DozaraToast.close(failureId(title));

/** Of the message, so that another one can take its place. */
export const failureId = (title: string, { companyKey, recordName }: Act = getOwnAct()) =>
  [title, companyKey, recordName].join(' ');

const titleOf = (title: string, { end }: Failure) => (end === 'refused' ? title : 'No Answer');
