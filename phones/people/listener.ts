import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { Phone } from '../phone.ts';
import { textOf, type View } from '../screen/views.ts';
import { describe, stopsOf } from './speech.ts';

const LIMIT_MS = 20_000;
const LOOK_AGAIN_MS = 20;
/** For as long, a page that has just come takes no tap. */
const REST_MS = 450;

/** Uses the app by what a screen reader says, and by nothing else. */
export function createListener({ platform, screen, spoken }: Phone) {
  const stops = () => stopsOf(screen.roots(), platform);
  const list = () => stops().map(describe);

  async function finds(words: RegExp) {
    for (const end = Date.now() + LIMIT_MS; Date.now() < end; await wait(LOOK_AGAIN_MS)) {
      const stop = stops().findLast((each) => words.test(each.words));
      if (stop) return stop;
    }
    throw new Error(`Nobody speaks of ${words}, but of: ${list().join(' ')}`);
  }

  return {
    stops,
    list,
    finds,

    async presses(words: RegExp) {
      await finds(words);
      await wait(REST_MS);
      const { view } = await finds(words);
      screen.send(view, 'topClick', { target: view.tag });
    },

    async types(field: RegExp, text: string) {
      const { view } = await finds(field);
      screen.send(view, 'topChange', { target: view.tag, text, eventCount: 1 });
    },

    /** Nobody has to look for it: it is announced, or the screen reader is led there. */
    async hears(words: RegExp) {
      await finds(words);
      await wait(REST_MS);
      const isIn = (view: View) => words.test(textOf(view));
      assert(
        spoken.some((text) => words.test(text)) ||
          screen.focused.some(isIn) ||
          (platform === 'android' && screen.roots().some((root) => isLive(root, isIn))),
        `${words} is there, and nobody hears of it`,
      );
    },
  };
}

/** Such a place is spoken when it changes. iOS has none. */
const isLive = (view: View, isMeant: (view: View) => boolean): boolean =>
  /polite|assertive/.test(String(view.props.accessibilityLiveRegion)) && isMeant(view)
    ? true
    : view.children.some((child) => isLive(child, isMeant));
