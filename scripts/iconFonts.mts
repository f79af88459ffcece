// Cuts the free icon fonts down to the glyphs that the app draws:
//   node scripts/iconFonts.mts
// A new icon: add its name below, run this, commit what it wrote. "home" takes the font's glyph of
// that name; "exchange=exchange-alt" gives the font's "exchange-alt" the app's name "exchange".
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

type FontSource = {
  package: string;
  file: string;
  glyphMap: string;
  glyphs: string;
};

/** The keys are the fonts' PostScript names: iOS finds a font by that, Android by its file name. */
const FONTS: Record<string, FontSource> = {
  'FontAwesome5Free-Solid': {
    package: 'fontawesome5@13.1.4',
    file: 'FontAwesome5_Solid',
    glyphMap: 'FontAwesome5_solid',
    glyphs: `
      align-left arrow-down arrow-left arrow-right arrow-up arrows-v=arrows-alt-v ban bars bell
      calendar=calendar-alt calendar-alt calendar-check calendar-day calendar-minus calendar-plus
      calendar-times calendar-week caret-down caret-left caret-right caret-up check check-circle
      check-square chevron-circle-right chevron-down chevron-left chevron-right chevron-up circle
      clipboard-list clock close=times code cog=cog comment comment-alt comments copy cube cut
      download edit ellipsis-h ellipsis-v envelope exchange=exchange-alt exchange-alt
      exclamation-circle exclamation-triangle external-link-alt eye eye-slash file file-alt file-csv
      file-excel file-image file-pdf file-powerpoint file-word filter fingerprint flag
      flag-checkered gear=cog globe handshake handshake-slash history home hourglass-half id-card
      info info-circle laptop list list-ul lock long-arrow-left=long-arrow-alt-left
      long-arrow-right=long-arrow-alt-right map-marker-alt minus minus-circle mobile mobile-alt moon
      paper-plane paperclip pencil-alt phone plus plus-circle question question-circle
      refresh=sync-alt reply save scissors=cut search share shopping-cart sign-in=sign-in-alt
      sign-out=sign-out-alt sliders-h sort sort-amount-down sort-amount-up sort-down sort-up square
      star sun sync sync-alt tag tags th thumb-tack=thumbtack thumbs-down thumbs-up thumbtack times
      times-circle trash undo unlock user user-lock users warning=exclamation-triangle wifi
      ${
        // The service names the icon of a role itself; these are the ones that hospitals pick from.
        `ambulance baby band-aid bed bone brain briefcase-medical chalkboard-teacher child
        clinic-medical crown diagnoses dna file-medical file-medical-alt first-aid
        graduation-cap hand-holding-heart hand-holding-medical heart heartbeat hospital hospital-alt
        hospital-user laptop-medical lungs medkit microscope notes-medical pills
        plus-square prescription-bottle-alt procedures shield-alt stethoscope syringe
        thermometer-half tint tooth user-alt user-check user-circle user-clock user-cog user-edit
        user-friends user-graduate user-injured user-md user-minus user-nurse user-plus user-shield
        user-tie users-cog vial vials virus wheelchair x-ray`
      }`,
  },
  'FontAwesome5Free-Regular': {
    package: 'fontawesome5@13.1.4',
    file: 'FontAwesome5_Regular',
    glyphMap: 'FontAwesome5_regular',
    glyphs: `
      bell bell-o=bell calendar=calendar-alt calendar-alt calendar-check calendar-minus
      calendar-plus calendar-plus-o=calendar-plus calendar-times check-circle check-circle-o=check-circle
      check-square circle circle-o=circle clock clock-o=clock comment comment-alt comments
      comments-o=comments copy edit envelope eye eye-slash file file-alt file-excel file-image
      file-pdf file-powerpoint file-word flag handshake id-card moon paper-plane question-circle save
      square square-o=square star sun thumbs-down thumbs-up times-circle trash-o=trash-alt user
      user-circle`,
  },
  'MaterialIcons-Regular': {
    package: 'material-icons@13.1.4',
    file: 'MaterialIcons',
    glyphMap: 'MaterialIcons',
    glyphs: `
      add arrow-back arrow-downward arrow-drop-down arrow-forward arrow-upward cancel chat
      check check-circle close code delete done edit error error-outline event expand-less
      expand-more fingerprint help-outline info info-outline keyboard-arrow-down
      keyboard-arrow-up local-offer lock more-vert notifications notifications-off person
      radio-button-checked radio-button-unchecked refresh schedule search send settings
      speaker-notes star warning`,
  },
  MaterialDesignIcons: {
    package: 'material-design-icons@13.1.4',
    file: 'MaterialDesignIcons',
    glyphMap: 'MaterialDesignIcons',
    glyphs: `
      clipboard-text comment-alt-lines=message-text comment-alt-plus=message-plus comment-plus
      comment-text dots-horizontal dots-vertical file-certificate filter-outline
      information-outline rabbit-fast=rabbit refresh`,
  },
  Entypo: {
    package: 'entypo@13.1.4',
    file: 'Entypo',
    glyphMap: 'Entypo',
    glyphs: 'chevron-left chevron-right chevron-thin-right cross menu warning',
  },
  Ionicons: {
    package: 'ionicons@13.1.4',
    file: 'Ionicons',
    glyphMap: 'Ionicons',
    glyphs: `
      ios-arrow-down=chevron-down ios-chevron-down=chevron-down ios-globe=globe-outline
      settings-sharp`,
  },
  'simple-line-icons': {
    package: 'simple-line-icons@13.1.4',
    file: 'SimpleLineIcons',
    glyphMap: 'SimpleLineIcons',
    glyphs: 'arrow-left-circle',
  },
};

const SCOPE = '@react-native-vector-icons';
const FONT_FOLDER = 'app/images/fonts';
const KIT_FOLDER = 'app/kit/icons';

const workshop = mkdtempSync(join(tmpdir(), 'icon-fonts-'));
try {
  installSources();
  await cutFonts();
} finally {
  rmSync(workshop, { recursive: true, force: true });
}

/** Outside the project: as dependencies, these packages would put their whole fonts into the app. */
function installSources() {
  const packages = new Set(Object.values(FONTS).map((font) => `${SCOPE}/${font.package}`));
  writeFileSync(join(workshop, 'package.json'), '{ "private": true }');
  execFileSync(
    'npm',
    ['install', '--ignore-scripts', '--legacy-peer-deps', 'subset-font@2.9.0', ...packages],
    { cwd: workshop, stdio: 'inherit' },
  );
}

async function cutFonts() {
  const { default: subsetFont } = await import(
    createRequire(join(workshop, 'index.js')).resolve('subset-font')
  );
  const codePoints: Record<string, Record<string, number>> = {};
  const faces: string[] = [];
  mkdirSync(FONT_FOLDER, { recursive: true });

  for (const [name, source] of Object.entries(FONTS)) {
    const folder = join(workshop, 'node_modules', SCOPE, source.package.split('@')[0] ?? '');
    const font = readFileSync(join(folder, 'fonts', `${source.file}.ttf`));
    const glyphMap = JSON.parse(
      readFileSync(join(folder, 'glyphmaps', `${source.glyphMap}.json`), 'utf8'),
    );
    const glyphs = pickGlyphs(name, source.glyphs, glyphMap);
    const text = String.fromCodePoint(...Object.values(glyphs));
    codePoints[name] = glyphs;
    writeFileSync(
      join(FONT_FOLDER, `${name}.ttf`),
      await subsetFont(font, text, { targetFormat: 'truetype' }),
    );
    const forBrowsers: Buffer = await subsetFont(font, text, { targetFormat: 'woff2' });
    faces.push(`  '${name}':\n    '${forBrowsers.toString('base64')}',\n`);
  }

  const notice = '// Written by scripts/iconFonts.mts.\n';
  writeFileSync(
    join(KIT_FOLDER, 'glyphs.ts'),
    `${notice}export const glyphs = ${JSON.stringify(codePoints, null, 2)} as const;\n`,
  );
  writeFileSync(
    join(KIT_FOLDER, 'fontData.ts'),
    `${notice}export const fontData = {\n${faces.join('')}};\n`,
  );
  execFileSync('biome', ['format', '--write', KIT_FOLDER], { stdio: 'inherit' });
}

function pickGlyphs(font: string, list: string, glyphMap: Record<string, number>) {
  const entries = list.split(/\s+/).filter(Boolean);
  return Object.fromEntries(
    entries.map((entry) => {
      const [appName = '', fontName = appName] = entry.split('=');
      const codePoint = glyphMap[fontName];
      if (codePoint === undefined) throw new Error(`${font} has no glyph "${fontName}"`);
      return [appName, codePoint];
    }),
  );
}
