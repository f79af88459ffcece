import { defineConfig } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';
import type { Options } from './support/journey.ts';

/** What people do most, with a service that leaves out and turns round what it may, on a phone that is far away. */
const WITH_ANOTHER_SERVICE =
  /(newMessage|requestDecisions|swapDecisions|timeClock|tradeShifts)\.test\.ts$/;

export default defineConfig<Options>({
  testDir: '.',
  outputDir: '../artifacts/journeys',
  globalSetup: './support/exportApp.ts',
  fullyParallel: true,
  // Half of the time they wait, as people do: for a finger to rest, a page to slide in.
  workers: '100%',
  forbidOnly: Boolean(process.env.CI),
  reporter: process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ? [['list'], ['json']] : 'list',
  timeout: 120_000,
  expect: { timeout: 20_000 },
  projects: [
    { name: 'app' },
    {
      name: 'another service',
      testMatch: WITH_ANOTHER_SERVICE,
      use: { voice: 'sparsely', timezoneId: 'Pacific/Auckland' },
    },
  ],
  use: {
    viewport: { width: 390, height: 844 },
    locale: process.env.PHONE_LOCALE ?? 'en-US',
    timezoneId: process.env.PHONE_ZONE ?? 'America/New_York',
    actionTimeout: 20_000,
    screenshot: 'only-on-failure',
    // Its pictures of each moment would cost half the processor.
    trace: { mode: 'retain-on-failure', screenshots: false },
    launchOptions: {
      executablePath: findChromium(),
      // Chromium refuses to run sandboxed as root, which is who runs the checks in containers.
      args: process.getuid?.() === 0 ? ['--no-sandbox'] : [],
    },
  },
});
