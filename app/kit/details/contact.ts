import { openOutside } from 'app/platform/outside/openOutside';
import { ColorScheme } from '../theme/theme';
import { DozaraToast } from '../toasts/DozaraToast';
import { findDialled } from './findDialled';

/** The phone asks before it calls. */
export function callNumber(number: string): Promise<void> {
  return open(`tel:${findDialled(number)}`, `This device can't call ${number}.`);
}

export function textNumber(number: string): Promise<void> {
  return open(`sms:${findDialled(number)}`, `This device can't send a text to ${number}.`);
}

const BETWEEN_DIGITS = /[()\-\sx]/g;

/** An extension may as well be a whole number of its own: its digits. */
export function findWholeNumber(extension: string): string | undefined {
  const digits = extension.replace(BETWEEN_DIGITS, '');
  return /^\d{10}$/.test(digits) ? digits : undefined;
}

/**
 * Web pages, the phone's own apps, and the messaging apps that hospitals use. Whoever writes a text or a page could else
 * open any other app.
 */
const OPENED = /^(https?|tel|sms|mailto|voalte|voceracs|tigertext):/i;

/** Opens an app or page that a text, a page or the app itself names. */
export async function openLink(link: string, appName = 'this link'): Promise<void> {
  const failure = `This device can't open ${appName}.`;
  if (OPENED.test(link)) await open(link, failure);
  else tell(failure);
}

/** What could run a program, read a file, install an app or change the phone. */
const HARMFUL = new RegExp(
  `^(?:${[
    'javascript|vbscript|data|blob|about|view-source|file|filesystem|jar|resource|chrome|content',
    'intent|android-app|android-resource|package|itms-services|shortcuts|workflow|app-settings|app-prefs|prefs',
  ].join('|')}):`,
  'i',
);
const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** Opens whichever app a company reaches a colleague by, such as "sip:" or "msteams:". False where nothing came of it. */
export async function openContactLink(link: string): Promise<boolean> {
  const address = link.trim();
  return SCHEME.test(address) && !HARMFUL.test(address) && openOutside(address);
}

async function open(address: string, failure: string): Promise<void> {
  if (!(await openOutside(address))) tell(failure);
}

function tell(title: string): void {
  DozaraToast.show({ id: 'contact', title, colorScheme: ColorScheme.Warning });
}
