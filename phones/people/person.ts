import { setTimeout as wait } from 'node:timers/promises';
import { createBrowser } from '../../service/testing/browser.ts';
import type { Phone } from '../phone.ts';
import { isText, textOf, type View } from '../screen/views.ts';

export type Person = ReturnType<typeof createPerson>;

const LIMIT_MS = 120_000;
const LOOK_AGAIN_MS = 20;
/** Android says that an app is left whenever something passes in front of it: a shorter absence is none. */
const AWAY_MS = 1_100;
const CRASH_PAGE = /Crash Report Sent|closed unexpectedly/;

/** Looks at the phone and taps. All waits end when the app has a fault, or after two minutes. */
export function createPerson({ screen, browser, tell, faults }: Phone, serviceUrl: string) {
  async function waitFor<T>(what: string, find: () => T | undefined): Promise<T> {
    for (const end = Date.now() + LIMIT_MS; Date.now() < end; await wait(LOOK_AGAIN_MS)) {
      refuseFaults();
      const found = find();
      if (found) return found;
    }
    throw new Error(`No ${what}. Shown: ${texts().join(' | ')}`);
  }

  function refuseFaults() {
    const crash = texts().find((text) => CRASH_PAGE.test(text));
    if (faults.length || crash) throw new Error([...faults, crash].join('\n'));
  }

  const texts = () => screen.views().filter(isText).map(textOf);
  const find = (name: string | RegExp) => screen.views().findLast((view) => isNamed(view, name));

  /** Nobody presses a grey one. */
  const findButton = (name: string | RegExp) =>
    waitFor(`button ${name}`, () => {
      const button = screen.views().findLast((view) => view.props.onClick && isWithin(view, name));
      return button?.props.accessibilityState?.disabled ? undefined : button;
    });

  const sees = (name: string | RegExp) => waitFor(String(name), () => find(name));

  /** As a screen reader does it, which points nowhere. */
  async function taps(name: string | RegExp) {
    const button = await findButton(name);
    screen.send(button, 'topClick', { target: button.tag });
  }

  /** In the phone's browser, which then hands the person back to the app. */
  async function answersBrowser(email: string) {
    const url = await waitFor('browser', () => browser.url);
    const pages = createBrowser(serviceUrl);
    const back = String(await pages.submit((await pages.follow(url)) as Response, email));
    tell('appStateDidChange', { app_state: 'background' });
    if (browser.finish) browser.finish({ type: 'success', url: back });
    else tell('url', { url: back });
    tell('appStateDidChange', { app_state: 'active' });
  }

  return {
    sees,
    taps,
    answersBrowser,

    async signsIn(email: string) {
      await taps('Log In');
      await answersBrowser(email);
    },

    async types(name: string | RegExp, text: string) {
      const field = await sees(name);
      screen.send(field, 'topChange', { text, eventCount: 1, target: field.tag });
    },

    /** With a finger, in the same place, where `other` has come in between. */
    async tapsTwice(name: string | RegExp, other: string | RegExp) {
      for (const button of [await findButton(name), await findButton(other)]) {
        const touch = { identifier: 0, target: button.tag, pageX: 100, pageY: 100, timestamp: 0 };
        const tell = (event: string, touches: object[]) =>
          screen.send(button, event, { ...touch, touches, changedTouches: [touch] });
        tell('topTouchStart', [touch]);
        tell('topTouchEnd', []);
      }
    },

    async leavesAndReturns() {
      tell('appStateDidChange', { app_state: 'background' });
      await wait(AWAY_MS);
      tell('appStateDidChange', { app_state: 'active' });
    },
  };
}

/** By what is written there, what a screen reader says, or the name given for tests. */
function isNamed(view: View, name: string | RegExp) {
  const { testID, accessibilityLabel: label } = view.props;
  return [testID, label, isText(view) && textOf(view)].some(
    (text) =>
      typeof text === 'string' && (name instanceof RegExp ? name.test(text) : text === name),
  );
}

const isWithin = (view: View, name: string | RegExp): boolean =>
  isNamed(view, name) || view.children.some((child) => isWithin(child, name));
