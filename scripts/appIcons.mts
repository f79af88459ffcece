// Draws the icons of the installed app from the logo: node scripts/appIcons.mts
import { chromium } from 'playwright-core';
import { markStrokes } from '../app/images/logo.ts';
import { Colors } from '../app/kit/theme/colors.ts';
import { ensureChromium, findChromium } from './chromium.mjs';

const FOLDER = 'app/images';
const MARK_SIZE = 64;

/** `scale` is the part of the picture's side that the mark's own square takes. */
const PICTURES = [
  { file: 'icon.png', size: 1024, scale: 0.8, background: Colors.Blue },
  // Launchers cut this one to any shape: only the inner two thirds are sure to show.
  { file: 'adaptive-icon.png', size: 1024, scale: 0.56, background: Colors.Transparent },
  { file: 'splash.png', size: 1024, scale: 0.6, background: Colors.Transparent },
  { file: 'favicon.png', size: 96, scale: 1, background: Colors.Blue, cornerRadius: 20 },
];

ensureChromium();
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
  const strokes = markStrokes.map(
    ({ path, width }) => `<path d="${path}" stroke-width="${width}" />`,
  );
  return `
    <g transform="translate(${margin} ${margin}) scale(${factor})" fill="none" stroke="white"
      stroke-linecap="round" stroke-linejoin="round">${strokes.join('')}</g>`;
}
