import { webcrypto } from 'node:crypto';
import { TextDecoder, TextEncoder } from 'node:util';
import { configure } from '@testing-library/dom';

// A failed test says what it looked for, and where; `DEBUG_PRINT_LIMIT=7000` also prints the page.
process.env.DEBUG_PRINT_LIMIT ??= '0';

// How long a screen may take to show what a test waits for, on a busy machine too.
configure({ asyncUtilTimeout: 10_000 });

// jsdom lacks the two browser interfaces that react-native-web and the navigators measure with.
class ResizeObserverStub {
  observe() {}
  unobserve() {}
  disconnect() {}
}
globalThis.ResizeObserver ??= ResizeObserverStub as unknown as typeof ResizeObserver;

window.matchMedia ??= ((query: string) => ({
  matches: false,
  media: query,
  onchange: null,
  addListener() {},
  removeListener() {},
  addEventListener() {},
  removeEventListener() {},
  dispatchEvent: () => false,
})) as typeof window.matchMedia;

// Nor does it lay anything out: what is in the page counts as seen.
Element.prototype.checkVisibility ??= function checkVisibility(this: Element) {
  return this.isConnected;
};

// jsdom's own `crypto` only makes random values, and texts can't be turned into bytes.
Object.assign(globalThis, { TextDecoder, TextEncoder });
if (!globalThis.crypto.subtle) {
  Object.defineProperty(globalThis.crypto, 'subtle', { value: webcrypto.subtle });
}

globalThis.dozaraSettings ??= {
  API_CORE_URL: 'https://service.test/',
  SITE_URL: 'https://site.test/',
  CUSTOMER_PORTAL_URL: 'https://portal.test/',
  SUPPORT_PHONE_NUMBER: '+15550100',
  IDENTITY_URL: 'https://identity.test',
  ENVIRONMENT: 'test',
  SCHEME: 'dozara',
};
