import { globSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

const IMPORTS = /\b(?:from|import|require|jest\.mock)\s*\(?\s*'([^'\n]+)'/g;
// Screens are loaded by those who draw them: anyone else would load them all at the start.
const DRAWS_SCREENS = /(^app\/root\/App|Navigators?|\/screens)\.tsx?$|\/navigators?\//;
// The entry opens one page of the kit in development, and only then.
const ENTRY = 'app/index.ts';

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
 */
export function importProblem(file, source) {
  if (source.startsWith('../../../')) return 'Write "app/…" in place of a long way up.';
  const target = source.startsWith('.') ? posix.join(posix.dirname(file), source) : source;
  if (!target.startsWith('app/') || file === ENTRY) return undefined;

  const area = areaOf(target);
  if (area === areaOf(file.replace(/(\.\w+)+$/, ''))) return undefined;
  const inner = target.slice(`app/${area}/`.length);
  switch (area) {
    case 'images':
      return undefined;
    case 'root':
    case 'foundation':
    case 'platform':
      return inner.includes('/') ? `Import from "app/${area}/${inner.split('/')[0]}".` : undefined;
    default:
      if (inner === '') return undefined;
      // What navigators are built from, and no screens.
      if (target === 'app/session/navigation/screens') return undefined;
      if (inner === 'screens' && DRAWS_SCREENS.test(file)) return undefined;
      return `Import from "app/${area}": its inner files are its own.`;
  }
}

/** @param {string} folder the project's */
export function findImportProblems(folder) {
  return globSync('app/**/*.{ts,tsx}', { cwd: folder }).flatMap((file) => {
    const text = readFileSync(posix.join(folder, file), 'utf8');
    return [...text.matchAll(IMPORTS)].flatMap(({ 1: source = '', index }) => {
      const problem = importProblem(file, source);
      const line = text.slice(0, index).split('\n').length;
      return problem ? [`${file}:${line}  '${source}'\n    ${problem}`] : [];
    });
  });
}

if (import.meta.main) {
  const problems = findImportProblems(process.cwd());
  console.log(problems.join('\n'));
  process.exitCode = problems.length ? 1 : 0;
}
