import { existsSync, globSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { ROOT } from '../packages.mjs';

/** Also `import()`, types, and `declare module`, which adds to those of another file. */
const IMPORTS = /\b(?:from|import|require|module|jest\.mock)\s*\(?\s*(['`])(.+?)\1/g;
const TEST = /\.test\.|\/test[A-Z]\w*(\.tsx?)?$/;
const ARCHITECTURE = readFileSync(join(ROOT, 'docs/architecture.md'), 'utf8');
const [TABLE = ''] = ARCHITECTURE.split('| Folders |')[1]?.split('\n\n') ?? [];
/** The folders of `app/`, each with all that it may use before it: the first column of that table. */
const ORDER = [...TABLE.matchAll(/^\| `(.+?)` \|/gm)].flatMap(([, names = '']) =>
  names.split('`, `'),
);
const SERVICE_README = readFileSync(join(ROOT, 'service/README.md'), 'utf8');
const [, SERVICE_FOLDERS = ''] = SERVICE_README.match(/uses only those before it: ([^.]+)\./) ?? [];
/** Those of the stand-in service, in the same way. */
const SERVICE_ORDER = SERVICE_FOLDERS.match(/\w+/g) ?? [];

/** @param {string} path such as "app/session/auth/slice", which belongs to "session/auth" */
function folderOf(path) {
  const [, first = '', second = ''] = path.split('/');
  return first === 'session' ? `session/${second}` : first;
}

/**
 * A new folder, which no other uses yet, stands right before the one that puts them together.
 * @param {string[]} order
 * @param {string} together
 * @param {string} folder
 */
function placeIn(order, together, folder) {
  const place = order.indexOf(folder);
  return place < 0 ? order.indexOf(together) - 0.5 : place;
}

/**
 * What is wrong with an import, if anything.
 * @param {string} file such as "app/schedule/Page.tsx"
 * @param {string} source as written, such as "app/session/auth"
 */
export function importProblem(file, source) {
  if (file.startsWith('service/')) return serviceProblem(file, source);
  if (source.startsWith('../../../')) return 'Write "app/…" in place of a long way up.';
  const target = source.startsWith('.') ? posix.join(posix.dirname(file), source) : source;
  const [own, other] = [folderOf(file.replace(/(\.\w+)+$/, '')), folderOf(target)];
  if (TEST.test(target) && !TEST.test(file)) return 'Only tests use what is made for them.';
  // What stands in no folder starts the app.
  const isStart = posix.dirname(file) === 'app';
  if (!target.startsWith('app/') || isStart || own === other) return undefined;

  if (!TEST.test(file) && placeIn(ORDER, 'main', other) >= placeIn(ORDER, 'main', own)) {
    return `app/${other} isn't listed above app/${own} in docs/architecture.md.`;
  }
  if (own !== 'main' && target === `app/${other}/screens` && other !== 'session/navigation') {
    return 'Features lend each other screens: only app/main puts them together.';
  }
  return isDoor(other, target.slice(`app/${other}/`.length)) || TEST.test(target)
    ? undefined
    : `Import from "app/${other}": its inner files are its own.`;
}

/**
 * @param {string} file such as "service/swaps/swapBook.ts"
 * @param {string} source
 */
function serviceProblem(file, source) {
  const target = source.startsWith('.') ? posix.join(posix.dirname(file), source) : source;
  const isStart = posix.dirname(file) === 'service';
  const isOfTest = TEST.test(file) || file.startsWith('service/testing/');
  if (!target.startsWith('service/') || isStart || isOfTest) return undefined;

  const [own = '', other = ''] = [file, target].map((path) => path.split(/[/.]/)[1]);
  const placeOf = (/** @type {string} */ folder) => placeIn(SERVICE_ORDER, 'features', folder);
  return own === other || placeOf(other) < placeOf(own)
    ? undefined
    : `service/${other} isn't named before service/${own} in service/README.md.`;
}

/**
 * @param {string} folder
 * @param {string} inner what follows the folder's name
 */
function isDoor(folder, inner) {
  switch (folder) {
    // One door for all would load every ability of the phone for one of them.
    case 'images':
    case 'platform':
      return true;
    case 'foundation':
    case 'root':
      return !inner.includes('/');
    default:
      // Large libraries stand behind "motion".
      return ['', 'state', 'screens', 'motion'].includes(inner);
  }
}

/**
 * @param {string} file
 * @param {string} text what stands in it
 */
export function findImportProblems(file, text) {
  return [...text.matchAll(IMPORTS)].flatMap(({ 2: source = '', index }) => {
    const problem = importProblem(file, source);
    const line = text.slice(0, index).split('\n').length;
    return problem ? [`${file}:${line}  '${source}'\n    ${problem}`] : [];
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

/**
 * The bundler looks for all names in ".ts" first: 'Rows.ts' comes before 'Rows.web.tsx', in browsers too, and types don't tell.
 * @param {string[]} files
 */
export function findHiddenTwins(files) {
  const hidden = files.filter((file) => {
    const phones = file.replace('.web.tsx', '.ts');
    return phones !== file && files.includes(phones);
  });
  return hidden.map((file) => `${file}\n    is never used: let its twin end in ".tsx" as well.`);
}

if (import.meta.main) {
  const files = globSync('{app,service}/**/*.{ts,tsx}');
  const listed = [
    ...ORDER.map((folder) => `app/${folder}`),
    ...SERVICE_ORDER.map((folder) => `service/${folder}`),
  ];
  const missing = listed.filter((path) => !existsSync(path) && !existsSync(`${path}.ts`));
  const problems = [
    ...missing.map((path) => `${path} is listed among the layers, and isn't there.`),
    ...files.flatMap((file) => findImportProblems(file, readFileSync(file, 'utf8'))),
    ...findNameTwins(files),
    ...findHiddenTwins(files),
  ];
  console.log(problems.join('\n'));
  process.exitCode = problems.length ? 1 : 0;
}
