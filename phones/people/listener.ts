import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { Phone } from '../phone.ts';
import { isWindow, textOf, type View } from '../screen/views.ts';
import { describe, stopsOf } from './speech.ts';

const LIMIT_MS = 20_000;
const LOOK_AGAIN_MS = 20;
/** Who hears nothing for so long looks for it. */
const SOON_MS = 1500;

/** Uses the app by what a screen reader says, and by nothing else. */
export function createListener({ platform, screen, spoken, tell }: Phone) {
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
      const isIn = (view: View) => words.test(textOf(view));
      const isHeard = () =>
        spoken.some((text) => words.test(text)) ||
        screen.focused.some(isIn) ||
        (platform === 'android' && screen.roots().some((root) => isLive(root, isIn)));
      for (const end = Date.now() + SOON_MS; Date.now() < end && !isHeard(); ) {
        await wait(LOOK_AGAIN_MS);
      }
      assert(isHeard(), `${words} is there, and nobody hears of it`);
      // What is heard once more has to be told once more.
      spoken.length = 0;
      screen.focused.length = 0;
    },

    /** The screen reader goes on there, without a search. */
    async isLedTo(words: RegExp) {
      const place = () =>
        screen.focused.slice(-1).flatMap((view) => stopsOf([view], platform))[0]?.words;
      for (const end = Date.now() + LIMIT_MS; Date.now() < end; await wait(LOOK_AGAIN_MS)) {
        if (words.test(place() ?? '')) break;
      }
      assert.match(String(place()), words);
      screen.focused.length = 0;
    },

    /** By the gesture that every screen reader has for it. */
    goesBack() {
      const views = screen.views();
      const area = views.findLast(({ props }) => props.onAccessibilityEscape);
      const window = views.find(isWindow);
      if (platform === 'ios') assert(area, 'There is no way back');
      if (platform === 'ios' && area) screen.send(area, 'topAccessibilityEscape');
      else if (window) screen.send(window, 'topRequestClose');
      else tell('hardwareBackPress', null);
    },
  };
}

/** Such a place is spoken when it changes. iOS has none. */
const isLive = (view: View, isMeant: (view: View) => boolean): boolean =>
  /polite|assertive/.test(String(view.props.accessibilityLiveRegion)) && isMeant(view)
    ? true
    : view.children.some((child) => isLive(child, isMeant));
