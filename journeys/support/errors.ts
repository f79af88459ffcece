import type { BrowserContext } from '@playwright/test';

// The browser's note and the app's own on every refused or lost call: the service's list of calls
// tells more.
const NOTES_ON_CALLS = [/^Failed to load resource/, /^\[API\] ApiError: /];
// The clock of the journeys wants to run in pages of the web site as well.
const NOTE_ON_FRAMES = /^Blocked script execution/;

export type Errors = ReturnType<typeof watchErrors>;

/** Whatever the app throws or writes as an error fails the journey, unless the journey expects it. */
export function watchErrors(context: BrowserContext) {
  const seen: string[] = [];
  const expected: RegExp[] = [...NOTES_ON_CALLS, NOTE_ON_FRAMES];

  context.on('weberror', (failure) => {
    const error = failure.error();
    seen.push(error.stack ?? error.message);
  });
  context.on('console', (message) => {
    if (message.type() === 'error') seen.push(message.text());
  });

  return {
    expect: (pattern: RegExp) => expected.push(pattern),
    refuseUnexpected() {
      const unexpected = seen.filter((text) => !expected.some((pattern) => pattern.test(text)));
      if (unexpected.length) throw new Error(`The app reported:\n\n${unexpected.join('\n\n')}`);
    },
  };
}
