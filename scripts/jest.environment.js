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
