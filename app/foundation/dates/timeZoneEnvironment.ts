import JSDOMEnvironment from 'jest-environment-jsdom';

/**
 * Lets a test choose the device's time zone. The test's own `process.env` is a copy, which the
 * platform's dates don't follow; this file runs outside the copy.
 */
export default class TimeZoneEnvironment extends JSDOMEnvironment {
  private readonly originalZone = process.env.TZ;

  async setup() {
    await super.setup();
    Object.assign(this.global, { setTimeZone });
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
