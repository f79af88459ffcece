const selectors = require('jsdom/lib/jsdom/living/helpers/selectors');

/**
 * Whoever presses or looks for a button asks for the styles of all that is around it. Nearly each of their many rules names
 * a single class: reading it as a selector took a fifth of the time of tests that draw the whole app.
 */
const { matchesDontThrow: matchesAny } = selectors;
selectors.matchesDontThrow = (/** @type {any} */ element, /** @type {string} */ selector) =>
  /^\.[\w-]+$/.test(selector)
    ? element.classList.contains(selector.slice(1))
    : matchesAny(element, selector);

// It takes the function above with it once it's loaded.
const { default: BrowserEnvironment } = require('jest-environment-jsdom');

/** jsdom has no `fetch`; Node's own, with the classes that go with it, is the one of the browsers. */
module.exports = class extends BrowserEnvironment {
  constructor(...options) {
    super(...options);
    const { AbortController, AbortSignal, Blob, fetch, File, FormData } = globalThis;
    const { Headers, Request, Response } = globalThis;
    Object.assign(this.global, {
      AbortController,
      AbortSignal,
      Blob,
      fetch,
      File,
      FormData,
      Headers,
      Request,
      Response,
    });
  }
};
