import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { findChromium, installPackages, root } from './install.mjs';

installPackages();
const env = { ...process.env, CHROMIUM_PATH: await findChromium() };

const results = `${root}test-results`;
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

let failed = false;

/** A tool of the project's packages, or a script of its own. */
function run(title, tool, ...args) {
  const started = Date.now();
  console.log(`\n── ${title}`);
  const { status } = tool.endsWith('.mjs')
    ? spawnSync(process.execPath, [tool, ...args], { cwd: root, env, stdio: 'inherit' })
    : spawnSync('npx', [tool, ...args], { cwd: root, env, stdio: 'inherit' });
  console.log(`── ${title}: ${status === 0 ? 'fine' : 'FAILED'} (${Date.now() - started} ms)`);
  if (status !== 0) failed = true;
  return status === 0;
}

run('Types', 'tsc', '--noEmit');
run('Lint', 'oxlint', '--deny-warnings');
run('Format', 'prettier', '--check', '--log-level', 'warn', '.');
run(
  'Unit tests',
  'vitest',
  'run',
  '--reporter=default',
  '--reporter=json',
  '--outputFile=test-results/unit.json',
);
if (run('Build', 'vite', 'build', '--logLevel', 'warn')) {
  run('Android project', 'scripts/android.mjs');
  run('Journeys', 'playwright', 'test');
}

/** Both runners write what they counted; a report that is missing counts as a failure. */
function count(file, read) {
  const path = `${results}/${file}`;
  if (!existsSync(path)) return { passed: 0, failed: 1 };
  return read(JSON.parse(readFileSync(path, 'utf8')));
}

const unit = count('unit.json', (report) => ({
  passed: report.numPassedTests,
  failed: report.numFailedTests + report.numFailedTestSuites,
}));
const journeys = count('e2e.json', ({ stats }) => ({
  passed: stats.expected + stats.flaky,
  failed: stats.unexpected,
}));

console.log(`\n${unit.passed + journeys.passed} passed, ${unit.failed + journeys.failed} failed`);
process.exit(failed ? 1 : 0);
