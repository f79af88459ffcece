import JSDOMEnvironment from 'jest-environment-jsdom';

/**
 * Lets a test choose the device's time zone. The test's own `process.env` is a copy, which the
 * platform's dates don't follow; this file runs outside the copy.
 */
export default class TimeZoneEnvironment extends JSDOMEnvironment {
  private readonly originalZone = process.env.TZ;

  async setup() {
    await super.setup();
    const { document, Event } = this.global as unknown as Window & typeof globalThis;
    Object.assign(this.global, {
      setTimeZone(zone: string) {
        setTimeZone(zone);
        // Travellers put the phone away meanwhile.
        document.dispatchEvent(new Event('visibilitychange'));
      },
    });
  }

  async teardown() {
    setTimeZone(this.originalZone);
    await super.teardown();
  }
}

function setTimeZone(zone: string | undefined) {
  if (zone === undefined) delete process.env.TZ;
  else process.env.TZ = zone;
}
