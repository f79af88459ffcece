const { execSync } = require('node:child_process');
const { join, relative } = require('node:path');
const { ENVIRONMENT, ROOT } = require('./packages.mjs');

const APP = join(ROOT, 'app/root/App.tsx');

/**
 * Jest asks this which of the tests that depend on what changed are for `npm run check`. Those that draw the whole app depend on
 * every file of it and take half a minute each: of these it's only the ones that were changed themselves.
 */
module.exports = async (
  /** @type {string[]} */ tests,
  changes = run('git status --porcelain --untracked-files=all'),
) => {
  const drawingApp = run(`jest --listTests --findRelatedTests "${APP}"`).split('\n');
  const isQuick = (/** @type {string} */ test) =>
    !drawingApp.includes(test) || changes.includes(relative(ROOT, test));
  return { filtered: tests.filter(isQuick) };
};

function run(/** @type {string} */ command) {
  return execSync(command, { cwd: ROOT, env: ENVIRONMENT, encoding: 'utf8' });
}
