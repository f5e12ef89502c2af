import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { root } from './install.mjs';

const results = `${root}test-results`;
rmSync(results, { recursive: true, force: true });

const broken = [];

function run(title, command) {
  const started = Date.now();
  console.log(`\n── ${title}`);
  const { status } = spawnSync(command, { cwd: root, shell: true, stdio: 'inherit' });
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  console.log(`── ${title}: ${status === 0 ? 'fine' : 'FAILED'} (${seconds} s)`);
  if (status !== 0) broken.push(title);
  return status === 0;
}

run('Types, lint, format', 'npm run --silent check');
run(
  'Unit tests',
  'npm run --silent unit -- --reporter=default --reporter=json --outputFile=test-results/unit.json',
);
if (run('Build', 'npm run --silent build -- --mode sandbox')) {
  run('Android project', 'node scripts/android.mjs');
  // It holds the sandbox's build, with which a release must not go on.
  rmSync(`${root}android`, { recursive: true, force: true });
  run('Journeys', 'npx playwright test');
}

/**
 * Reads the numbers of passed and failed tests from a runner's report. No report counts as a
 * failure.
 */
function count(file, read) {
  const path = `${results}/${file}`;
  if (!existsSync(path)) return { passed: 0, failed: 1 };
  return read(JSON.parse(readFileSync(path, 'utf8')));
}

/** Journeys that passed at their second try, with the file and line of each. */
function secondTries(suites = []) {
  return suites.flatMap(({ suites: inner, specs = [] }) => [
    ...specs
      .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
      .map(({ file, line, title }) => `  ${file}:${line} › ${title}`),
    ...secondTries(inner),
  ]);
}

const unit = count('unit.json', (report) => ({
  passed: report.numPassedTests,
  failed: report.numFailedTests,
}));
const journeys = count('e2e.json', ({ stats, suites }) => ({
  passed: stats.expected + stats.flaky,
  failed: stats.unexpected,
  again: secondTries(suites),
}));
const failed = unit.failed + journeys.failed;

if (broken.length > 0) console.log(`\nFailed: ${broken.join(' · ')}`);
if (journeys.again?.length > 0) console.log(`\nNeeded a second try:\n${journeys.again.join('\n')}`);
console.log(`\n${unit.passed + journeys.passed} passed, ${failed} failed`);
process.exit(broken.length + failed > 0 ? 1 : 0);
