import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import type { BrowserContext } from '@playwright/test';
import { createApp } from '../journeys/support/app.ts';
import { serveApp } from '../journeys/support/serveApp.ts';
import { settingsForStandIn } from '../scripts/standIn.mjs';
import { startService } from '../service/server.ts';
import { answerOf } from './answers.mts';
import { buildApp, buildPage } from './build.mts';
import { measureConversation } from './conversation.mts';
import { type Figure, print } from './figure.mts';
import { measureHospital } from './hospital.mts';
import { measureMonth } from './month.mts';
import { measureOperatingDay } from './operatingDay.mts';
import { measurePeriod, PERIOD } from './period.mts';
import { newPhone, newPhoneWithDisk, startBrowser } from './phone.mts';
import { measureReading } from './reading.mts';
import { measureScrolling } from './scrolling.mts';
import { measureSearch } from './search.mts';
import { printSizes } from './size.mts';
import { measureCompiledStart, measureLateAnswers, measureStart } from './start.mts';
import { measureTrades } from './trades.mts';
import { printWork } from './work.mts';

const NURSE = 'owen.pratt@example.org';
/** The list asks for four weeks and a day. */
const DAYS = 29;
const {
  values: { note: isNoted, count: isCounting, only },
} = parseArgs({
  options: {
    note: { type: 'boolean', default: false },
    count: { type: 'boolean', default: false },
    only: { type: 'string', multiple: true },
  },
});

const folder = await mkdtemp(join(tmpdir(), 'dozara-bench-'));
const inFolder = (name: string) => join(folder, name);

console.log('Building the app and the pages that it is held against …');
await Promise.all([
  buildApp(inFolder('app'), only ? 'web' : 'all'),
  ...['oneShift', 'schedule', 'reading'].map((name) => buildPage(name, inFolder(name))),
]);
for (const shifts of [100, 5000]) {
  const answer = answerOf(Math.ceil(shifts / DAYS), DAYS);
  await writeFile(inFolder(`schedule/${shifts}.json`), answer);
}

const service = await startService({ hospital: 'large' });
// Shipped apps print nothing.
const settings = { ...settingsForStandIn(service.url), LOG_LEVEL: '3' };
const app = await serveApp(inFolder('app'), settings);
const oneShift = await serveApp(inFolder('oneShift'), {});
const schedule = await serveApp(inFolder('schedule'), settings);
const browser = await startBrowser();
const phone = await newPhone(browser);

try {
  await signIn();
  if (!isCounting) await measureTimes();
  if (!only) {
    await printWork(phone, app.url, isNoted);
    await printSizes(inFolder('app'), isNoted);
  }
} finally {
  await browser.close();
  for (const server of [app, oneShift, schedule]) server.close();
  await service.close();
  await rm(folder, { recursive: true });
}

async function measureTimes() {
  const measures = {
    async start() {
      return [
        await measureStart(phone, app.url, oneShift.url),
        await measureLateAnswers(phone, app.url, service.steer),
        await withCompiledCode(measureCompiledStart),
      ];
    },
    reading: () => measureReading(inFolder('reading')),
    scrolling: () => measureScrolling(browser, schedule.url),
    month: () => measureMonth(phone, app.url),
    period() {
      service.steer.addPeriod('Northfield General Hospital', PERIOD);
      return measurePeriod(phone, app.url);
    },
    search: () => measureSearch(browser, schedule.url),
    hospital: () => measureHospital(phone, app.url),
    operatingDay() {
      service.steer.setSwitch(1144, true);
      return measureOperatingDay(phone, app.url);
    },
    trades: () => measureTrades(phone, app.url),
    conversation: () => measureConversation(phone, app.url, service, NURSE),
  };
  for (const [name, measure] of Object.entries(measures)) {
    if (only && !only.includes(name)) continue;
    for (const figure of [await measure()].flat()) print(figure);
  }
}

/** The phone stays signed in; the small page gets the answer that the app got. */
async function signIn() {
  const answer = await signInTo(phone, app.url);
  await writeFile(inFolder('oneShift/answer.json'), answer);
}

async function signInTo(onPhone: BrowserContext, address: string): Promise<Buffer> {
  const page = await onPhone.newPage();
  await page.goto(address);
  const answer = page.waitForResponse(/\/schedule\?/);
  await createApp(page, undefined as never, '').signIn(NURSE);
  const shifts = await (await answer).body();
  await page.close();
  return shifts;
}

async function withCompiledCode(measure: (on: BrowserContext, address: string) => Promise<Figure>) {
  const kept = await serveApp(inFolder('app'), settings, { isKept: true });
  const withDisk = await newPhoneWithDisk(inFolder('disk'));
  try {
    await signInTo(withDisk, kept.url);
    return await measure(withDisk, kept.url);
  } finally {
    await withDisk.close();
    kept.close();
  }
}
