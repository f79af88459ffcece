import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { PASSWORD } from '../../service/accounts.ts';
import type { Errors } from './errors.ts';
import { waitForMessage } from './messages.ts';
import { MAYA } from './names.ts';
import { refuseObjections } from './objections.ts';

const PICTURES = join(import.meta.dirname, '../../artifacts/pictures');

declare global {
  var dozaraTwins:
    | { calls?: { capability: string }[]; answers?: Record<string, unknown> }
    | undefined;
}

/** A notification as the phone hands it to the app. */
export type Push = { id: string; data: Record<string, unknown> };

export type App = ReturnType<typeof createApp>;

/** What a person does with the phone, besides touching what the app shows. */
export function createApp(page: Page, errors: Errors, journey: string) {
  async function setVisible(isVisible: boolean) {
    await page.evaluate(
      (state) => {
        Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      },
      isVisible ? 'visible' : 'hidden',
    );
  }

  /** `press` opens the browser in which the person types their password. */
  async function signInAfter(press: () => Promise<void>, email: string) {
    const opening = page.waitForEvent('popup');
    await press();
    const signInPage = await opening;
    await signInPage.getByLabel('E-mail address').fill(email);
    await signInPage.getByLabel('Password').fill(PASSWORD);
    // It may have closed before the press has ended.
    const closing = signInPage.waitForEvent('close');
    await signInPage.getByRole('button', { name: 'Sign In' }).click();
    await closing;
  }

  return {
    page,
    open: () => page.goto('/'),
    signIn: (email = MAYA) =>
      signInAfter(() => page.getByRole('button', { name: 'Log In' }).click(), email),
    signInAfter,

    /** Screens that were left stay in the page, hidden: this finds only what a person sees. */
    text: (text: string | RegExp) => page.getByText(text).filter({ visible: true }),
    /** Before the same button is pressed again: sooner than this, most take it for a nervous second tap. */
    letFingerRest: () => page.clock.runFor(1000),
    /** For what the app tells in passing: it may be gone already. */
    hears: (text: string | RegExp) => waitForMessage(page, text),

    /** As if a link of the service's web site had been tapped in another app. */
    openLink: (path: string) =>
      page.evaluate(
        (detail) => void window.dispatchEvent(new CustomEvent('dozara-link', { detail })),
        path,
      ),

    /** While the app runs: a notification arrives, or is pressed. */
    push: (event: { arrival?: Push; press?: Push }) =>
      page.evaluate(
        (detail) => void window.dispatchEvent(new CustomEvent('dozara-push', { detail })),
        event,
      ),

    toBackground: () => setVisible(false),
    toForeground: () => setVisible(true),
    loseNetwork: () => page.context().setOffline(true),
    findNetwork: () => page.context().setOffline(false),

    /** What the app asked of a device capability, such as "screenCapture", since the page loaded. */
    deviceCalls: (capability: string) =>
      page.evaluate(
        (name) => globalThis.dozaraTwins?.calls?.filter((call) => call.capability === name) ?? [],
        capability,
      ),
    /** How a device capability answers, from the next load of the page on and at once. */
    async deviceAnswers(capability: string, answer: unknown) {
      const set = ([name, value]: [string, unknown]) => {
        globalThis.dozaraTwins ??= {};
        globalThis.dozaraTwins.answers ??= {};
        globalThis.dozaraTwins.answers[name] = value;
      };
      await page.addInitScript(set, [capability, answer] as [string, unknown]);
      await page.evaluate(set, [capability, answer] as [string, unknown]);
    },

    /** The journey goes on to fail for any other error. */
    expectError: (pattern: RegExp) => errors.expect(pattern),

    /** Of a screen that is worth a look, also for those who can't see it. */
    async takePicture(name: string) {
      await page.screenshot({ path: join(PICTURES, `${journey} - ${name}.png`) });
      await refuseObjections(page);
    },
  };
}
