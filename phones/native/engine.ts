import { type Context, createContext, runInContext } from 'node:vm';

/**
 * Node has these and the phones' engine has not, as core-js-compat and the engine's own page about
 * `Intl` tell: code that uses one fails here as it would there.
 */
const MISSING_ON_PHONES = [
  ...['Array.fromAsync', 'Array.prototype.toSorted', 'Iterator.concat', 'RegExp.escape'],
  ...['toReversed', 'toSorted', 'with'].map((name) => `Uint8Array.prototype.__proto__.${name}`),
  ...['DisplayNames', 'DurationFormat', 'ListFormat', 'Locale', 'PluralRules'].map(
    (name) => `Intl.${name}`,
  ),
  ...['RelativeTimeFormat', 'Segmenter', 'supportedValuesOf'].map((name) => `Intl.${name}`),
  ...['DateTimeFormat', 'NumberFormat'].map((name) => `Intl.${name}.prototype.formatRange`),
  ...['Atomics', 'Float16Array', 'SharedArrayBuffer', 'WebAssembly', 'structuredClone'].map(
    (name) => `globalThis.${name}`,
  ),
];

const FRAME_MS = 8;

/** The phone's clock goes on from the given moment. */
const SET_CLOCK = `{
  const { now } = Date;
  const ahead = start - now();
  Date = new Proxy(Date, {
    construct: (real, values, made) =>
      Reflect.construct(real, values.length ? values : [now() + ahead], made),
  });
  Date.now = () => now() + ahead;
}`;

/** Nobody can delete these: the phone's `Symbol` is one that never had them. */
const REPLACE_SYMBOL = `{
  const real = Symbol;
  const { species, dispose, asyncDispose, ...known } = Object.getOwnPropertyDescriptors(real);
  Symbol = Object.defineProperties((name) => real(name), known);
}`;

/** The compiler refuses them only where they are written between slashes. */
const REFUSE_NEWER_PATTERNS = `RegExp = new Proxy(RegExp, {
  construct(real, [pattern, flags], made) {
    if (/v/.test(flags) || /\\(\\?[ims-]+:/.test(pattern?.source ?? pattern)) {
      throw new SyntaxError('Phones do not know this pattern: ' + pattern);
    }
    return Reflect.construct(real, [pattern, flags], made);
  },
});`;

/**
 * The engine takes today's distance from UTC for every year, and keeps the zone in which the app was started: that is this
 * process's own. Only `Intl` knows where the phone has landed since.
 */
export const ZONES = { engine: 'Etc/GMT+7', phone: 'America/Denver' };

const SET_ZONE = `Intl.DateTimeFormat = new Proxy(Intl.DateTimeFormat, {
  construct: (real, [locale, options]) => new real(locale, { timeZone: phoneZone, ...options }),
  apply: (real, _, [locale, options]) => new real(locale, { timeZone: phoneZone, ...options }),
});`;

/** A world of its own for the app's code: of Node it sees only what phones have too. */
export function createEngine(start: number): Context {
  const engine = createContext({
    start,
    phoneZone: ZONES.phone,
    ...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate },
    ...{ queueMicrotask, performance, TextEncoder, TextDecoder, atob, btoa },
    requestAnimationFrame: (draw: (now: number) => void) =>
      setTimeout(() => draw(performance.now()), FRAME_MS),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    HermesInternal: {
      hasPromise: () => true,
      useEngineQueue: () => true,
      enablePromiseRejectionTracker() {},
      getRuntimeProperties: () => ({}),
    },
  });
  runInContext('globalThis.global = globalThis', engine);
  runInContext(SET_CLOCK, engine);
  runInContext(SET_ZONE, engine);
  for (const name of MISSING_ON_PHONES) runInContext(`delete ${name}`, engine);
  runInContext(REPLACE_SYMBOL, engine);
  runInContext(REFUSE_NEWER_PATTERNS, engine);
  return engine;
}
