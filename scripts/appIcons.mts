// Draws the icons of the installed app from the logo: node scripts/appIcons.mts
import { readFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.mjs';

const FOLDER = 'app/images';
const MARK_SIZE = 64;
const BRAND_BLUE = '#1f7bb6';

/** `scale` is the part of the picture's side that the mark's own square takes. */
const PICTURES = [
  { file: 'icon.png', size: 1024, scale: 0.8, background: BRAND_BLUE },
  // Launchers cut this one to any shape: only the inner two thirds are sure to show.
  { file: 'adaptive-icon.png', size: 1024, scale: 0.56, background: 'transparent' },
  // Phones show it at the size of a letter, and the mark leaves room around itself.
  { file: 'notification-icon.png', size: 96, scale: 1.25, background: 'transparent' },
  { file: 'splash.png', size: 1024, scale: 0.6, background: 'transparent' },
  { file: 'favicon.png', size: 96, scale: 1, background: BRAND_BLUE, cornerRadius: 20 },
];

type Logo = { mark: { path: string; width: number }[] };
const { mark }: Logo = JSON.parse(readFileSync(`${FOLDER}/logo.json`, 'utf8'));

const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] });
for (const { file, size, scale, background, cornerRadius = 0 } of PICTURES) {
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  await page.setContent(`
    <body style="margin:0;background:transparent">
      <svg width="${size}" height="${size}" viewBox="0 0 ${size} ${size}">
        <rect width="${size}" height="${size}" rx="${cornerRadius}" fill="${background}" />
        ${drawMark(size, scale)}
      </svg>
    </body>`);
  await page.screenshot({ path: `${FOLDER}/${file}`, omitBackground: true });
  await page.close();
}
await browser.close();

function drawMark(size: number, scale: number) {
  const factor = (size * scale) / MARK_SIZE;
  const margin = (size * (1 - scale)) / 2;
  const strokes = mark.map(({ path, width }) => `<path d="${path}" stroke-width="${width}" />`);
  return `
    <g transform="translate(${margin} ${margin}) scale(${factor})" fill="none" stroke="white"
      stroke-linecap="round" stroke-linejoin="round">${strokes.join('')}</g>`;
}
