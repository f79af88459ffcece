import { openOutside } from 'app/platform/outside/openOutside';
import { ColorScheme } from '../theme/theme';
import { DozaraToast } from '../toasts/DozaraToast';

const FIRST_NUMBER = /[+*#]?\d[\d+*#,;().\p{Pd}\p{Z}\p{Cf}]*/u;
const NOT_DIALLED = /[^\d+*#,;]/g;

/** The phone asks before it calls. */
export function callNumber(number: string): Promise<void> {
  return open(`tel:${dialled(number)}`, `This device can't call ${number}.`);
}

export function textNumber(number: string): Promise<void> {
  return open(`sms:${dialled(number)}`, `This device can't send a text to ${number}.`);
}

/** Only the first of several numbers: with the digits of the next it would reach a stranger. */
function dialled(text: string): string {
  const number = text.match(FIRST_NUMBER)?.[0] ?? '';
  return number.replace(NOT_DIALLED, '').replaceAll('#', '%23');
}

const BETWEEN_DIGITS = /[()\-\sx]/g;

/** An extension may as well be a whole number of its own: its digits. */
export function findWholeNumber(extension: string): string | undefined {
  const digits = extension.replace(BETWEEN_DIGITS, '');
  return /^\d{10}$/.test(digits) ? digits : undefined;
}

/**
 * Web pages, the phone's own apps, and the messaging apps that hospitals use. Another scheme could run a
 * program or read a file: add here what a company turns out to need.
 */
const OPENED = /^(https?|tel|sms|mailto|voalte|voceracs|tigertext):/i;

/** Opens an app or page that the service names. */
export async function openLink(link: string, appName = 'this link'): Promise<void> {
  const failure = `This device can't open ${appName}.`;
  if (OPENED.test(link)) await open(link, failure);
  else tell(failure);
}

async function open(address: string, failure: string): Promise<void> {
  if (!(await openOutside(address))) tell(failure);
}

function tell(title: string): void {
  DozaraToast.show({ id: 'contact', title, colorScheme: ColorScheme.Warning });
}
