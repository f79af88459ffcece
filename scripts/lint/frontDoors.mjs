import { globSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

const IMPORTS =
  /\b(import|export|require|jest\.mock)\b(\s+type\b)?(?:[^'"`;=]*?\bfrom)?\s*\(?\s*'([^'\n]+)'/g;
/** Every feature stands on these, and each of them on those before it. */
const GROUND = ['platform', 'foundation', 'kit'];
// Features lend each other screens: put together anywhere else, they would import each other in a circle.
const DRAWS_SCREENS =
  /^app\/(root\/App|session\/(RootNavigator|main\/(MainDrawerNavigator|navigators\/\w+)))\.tsx?$/;
// The entry opens one page of the kit in development, and only then.
const ENTRY = 'app/index.ts';
// Tests and their helpers may start the whole app; the kit's page of examples shows it in use.
const STANDS_OUTSIDE = /\.test\.|\/test\w+\.tsx?$|^app\/kit\/gallery\//;

/**
 * Which folder a module belongs to: "session/auth", "schedule", "kit"; its inner files are its own.
 * @param {string} path such as "app/session/auth/slice"
 */
function areaOf(path) {
  const [, first = '', second = ''] = path.split('/');
  return first === 'session' ? `session/${second}` : first;
}

/**
 * What is wrong with an import, if anything.
 * @param {string} file such as "app/schedule/Page.tsx"
 * @param {string} source as written, such as "app/session/auth"
 * @param {boolean} [isType] whether it brings in types alone, of which nothing is left in the app
 */
export function importProblem(file, source, isType = false) {
  if (source.startsWith('../../../')) return 'Write "app/…" in place of a long way up.';
  const target = source.startsWith('.') ? posix.join(posix.dirname(file), source) : source;
  if (!target.startsWith('app/') || file === ENTRY) return undefined;

  const area = areaOf(target);
  const ownArea = areaOf(file.replace(/(\.\w+)+$/, ''));
  if (area === ownArea) return undefined;
  const isFree = isType || STANDS_OUTSIDE.test(file);
  return closedDoor(file, target, area) ?? (isFree ? undefined : wayUp(file, target, ownArea));
}

/**
 * @param {string} file
 * @param {string} target
 * @param {string} area of the target
 */
function closedDoor(file, target, area) {
  const inner = target.slice(`app/${area}/`.length);
  switch (area) {
    case 'images':
    // Each of its files is a door: a barrel would load every ability of the phone for one of them.
    case 'platform':
      return undefined;
    case 'root':
    case 'foundation':
      return inner.includes('/') ? `Import from "app/${area}/${inner.split('/')[0]}".` : undefined;
    default:
      if (inner === '' || inner === 'state') return undefined;
      // Large libraries stand behind it: the door says which.
      if (target === 'app/kit/motion') return undefined;
      // What navigators are built from, and no screens.
      if (target === 'app/session/navigation/screens') return undefined;
      if (inner === 'screens' && DRAWS_SCREENS.test(file)) return undefined;
      return `Import from "app/${area}": its inner files are its own.`;
  }
}

/**
 * @param {string} file
 * @param {string} target
 * @param {string} ownArea of the file
 */
function wayUp(file, target, ownArea) {
  const area = areaOf(target);
  if (area === 'images') return undefined;
  if (area === 'root') return 'Nothing imports what starts the app.';
  if (GROUND.includes(ownArea)) {
    const isBelow = GROUND.slice(0, GROUND.indexOf(ownArea)).includes(area);
    return isBelow ? undefined : `app/${ownArea} stands below app/${area}, and can't know it.`;
  }
  const isState = file.startsWith(`app/${ownArea}/state/`);
  return isState && !GROUND.includes(area) && !target.endsWith('/state')
    ? `State knows only state: import from "app/${area}/state".`
    : undefined;
}

/** @param {string} folder the project's */
function findImportProblems(folder) {
  return globSync('app/**/*.{ts,tsx}', { cwd: folder }).flatMap((file) => {
    const text = readFileSync(posix.join(folder, file), 'utf8');
    return [...text.matchAll(IMPORTS)].flatMap(({ 2: type, 3: source = '', index }) => {
      const problem = importProblem(file, source, type !== undefined);
      const line = text.slice(0, index).split('\n').length;
      return problem ? [`${file}:${line}  '${source}'\n    ${problem}`] : [];
    });
  });
}

/**
 * On Macs and on Windows a name may be written in capitals or not: './Rows' brings in `rows.ts` there.
 * @param {string[]} files
 */
export function findNameTwins(files) {
  const modules = new Set(files.map((file) => file.replace(/(\.(web|ios|android))?\.tsx?$/, '')));
  const byName = Map.groupBy(modules, (module) => module.toLowerCase());
  return [...byName.values()].flatMap((twins) =>
    twins.length > 1 ? [`${twins.join(' and ')}\n    differ only in capitals.`] : [],
  );
}

if (import.meta.main) {
  const problems = [
    ...findImportProblems(process.cwd()),
    ...findNameTwins(globSync('app/**/*.{ts,tsx}')),
  ];
  console.log(problems.join('\n'));
  process.exitCode = problems.length ? 1 : 0;
}
