import { test as base } from '@playwright/test';
import { settingsForStandIn } from '../../scripts/standIn.mjs';
import { type Service, startService } from '../../service/server.ts';
import type { VoiceName } from '../../service/voice/voice.ts';
import { type App, createApp } from './app.ts';
import { watchErrors } from './errors.ts';
import { lookBeforeTapping } from './looksFirst.ts';
import { noteMessages } from './messages.ts';
import { refuseObjections } from './objections.ts';
import { serveApp } from './serveApp.ts';
import { openWindowsOnlyWithinPress } from './windows.ts';

export { expect } from '@playwright/test';

export type Options = {
  /** The moment at which the journey begins, for the phone and the service alike. */
  now: string;
  /** How the service speaks: plainly, unless all journeys are run in another voice. */
  voice: VoiceName;
};
type Fixtures = {
  app: App;
  /** Opens the app on somebody else's phone, and signs them in. */
  phoneOf: (email: string) => Promise<App>;
  /** Steers the service and tells what it was asked; it is as new for every journey. */
  service: Service['steer'];
};
type Servers = { service: Service; appUrl: string };

/** Playwright's `test`, with the app, the service, and a clock that starts at `now`. */
export const test = base.extend<Options & Fixtures, { servers: Servers }>({
  now: ['2026-06-10T09:00:00-04:00', { option: true }],

  voice: [(process.env.VOICE as VoiceName | undefined) ?? 'plainly', { option: true }],

  servers: [
    async ({ browserName: _ }, use) => {
      const service = await startService({ distance: Number(process.env.DISTANCE ?? 0) });
      const web = await serveApp(process.env.WEB_APP as string, settingsForStandIn(service.url));
      await use({ service, appUrl: web.url });
      web.close();
      await service.close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ servers }, use) => use(servers.appUrl),

  service: async ({ servers, now, voice }, use) => {
    const seed = Number(process.env.SEED ?? 1);
    servers.service.steer.reset({ clock: new Date(now).toISOString(), voice, seed });
    await use(servers.service.steer);
  },

  app: async ({ context, page, now, service: _ }, use, journey) => {
    await context.clock.install({ time: now });
    await noteMessages(context);
    await openWindowsOnlyWithinPress(context);
    await lookBeforeTapping(context, page);
    const errors = watchErrors(context);
    await use(createApp(page, errors, journey.title));
    errors.refuseUnexpected();
    if (journey.status === 'passed' && !page.isClosed()) await refuseObjections(page);
  },

  phoneOf: async ({ browser, now, service: _ }, use, journey) => {
    const phones: { close: () => Promise<void> }[] = [];
    await use(async function openPhone(email) {
      const context = await browser.newContext();
      await context.clock.install({ time: now });
      await noteMessages(context);
      await openWindowsOnlyWithinPress(context);
      const page = await context.newPage();
      await lookBeforeTapping(context, page);
      const errors = watchErrors(context);
      const name = `${journey.title} (${email.split('.')[0]})`;
      const app = createApp(page, errors, name);
      phones.push({
        async close() {
          if (journey.status === 'passed') await refuseObjections(page);
          await context.close();
          errors.refuseUnexpected();
        },
      });
      await app.open();
      await app.signIn(email);
      return app;
    });
    for (const phone of phones) await phone.close();
  },
});
