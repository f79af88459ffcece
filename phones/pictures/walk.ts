import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { chromium } from '@playwright/test';
import { findChromium } from '../../scripts/chromium.mjs';
import { startService } from '../../service/server.ts';
import type { Platform } from '../native/nativeModules.ts';
import { createPerson } from '../people/person.ts';
import { describe, stopsOf } from '../people/speech.ts';
import { LOOKS, NOW, startPhone } from '../phone.ts';
import { findCut, findMisplaced } from '../screen/places.ts';
import { drawPage } from './draw.ts';
import { WALKS } from './walks/index.ts';

const SETTLE_MS = 700;
/** Some pictures are of what loads for ever. */
const PATIENCE_MS = 8000;
const SPINNER = /ActivityIndicator|ProgressBar/;

const [name = '', platform, sizes = '', folder = '.'] = process.argv.slice(2);
const [width = 0, height = 0] = sizes.split('x').map(Number);
const look = { ...LOOKS[platform as Platform], size: { width, height } };

const browser = await chromium.launch({
  executablePath: findChromium(),
  args: process.getuid?.() === 0 ? ['--no-sandbox'] : [],
});
const paper = await browser.newPage({ viewport: look.size, deviceScaleFactor: 2 });
const service = await startService({ clock: new Date(NOW).toISOString() });
const phone = startPhone(platform as Platform, service.url, look);

async function takesPicture(title: string) {
  const end = Date.now() + PATIENCE_MS;
  do await wait(SETTLE_MS);
  while (Date.now() < end && phone.screen.views().some(({ type }) => SPINNER.test(type)));
  const file = `${name}, ${title} (${platform}).png`;
  const stops = stopsOf(phone.screen.roots(), phone.platform);
  writeFileSync(join(folder, `${file}.txt`), stops.map(describe).join('\n'));
  console.log(file);
  for (const fault of [...findCut(phone.screen), ...findMisplaced(phone.screen), ...phone.faults]) {
    console.log(`  ${fault}`);
  }
  const page = join(folder, `${file}.html`);
  writeFileSync(page, drawPage(phone.screen));
  await paper.goto(pathToFileURL(page).href);
  await paper.evaluate(() => document.fonts.ready);
  await paper.screenshot({ path: join(folder, file) });
  rmSync(page);
}

const person = createPerson(phone, service.url);
await WALKS[name]?.({ ...person, takesPicture }, service.steer).catch((error) =>
  console.log(`  ${error}`),
);
await browser.close();
process.exit();
