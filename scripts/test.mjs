/*
 * Runs the checks, the unit tests, the build and the journeys one after another as child
 * processes, then sums up the JSON reports that the test runners leave in test-results. A failed
 * step is noted in broken and the rest goes on, but the Android project and the journeys run only
 * after a successful build. The exit code is 1 if any step or test failed.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { root } from './install.mjs';

const results = `${root}test-results`;
// A report from an earlier run would otherwise be counted if a runner stopped before writing its
// own.
rmSync(results, { recursive: true, force: true });

const broken = [];

function run(title, command) {
  const started = Date.now();
  console.log(`\n── ${title}`);
  // A command ended by a signal has the status null, which counts as failed.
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
  // After a failed build, for example, there is no e2e.json: that adds one failure and the line
  // "(no e2e.json)".
  if (!existsSync(path)) return { passed: 0, failed: 1, names: [`  (no ${file})`] };
  return read(JSON.parse(readFileSync(path, 'utf8')));
}

/** Journeys with this outcome, each with its file and line. */
function journeysThatAre(outcome, suites = []) {
  // Suites nest, so this calls itself; a suite without inner ones passes undefined, and the
  // default ends the descent.
  return suites.flatMap(({ suites: inner, specs = [] }) => [
    ...specs
      .filter(({ tests }) => tests.some(({ status }) => status === outcome))
      .map(({ file, line, title }) => `  ${file}:${line} › ${title}`),
    ...journeysThatAre(outcome, inner),
  ]);
}

/** Failed unit tests, each with its file. */
function failedIn(files) {
  return files.flatMap(({ name, assertionResults }) =>
    assertionResults
      .filter(({ status }) => status === 'failed')
      .map(({ fullName }) => `  ${relative(root, name)} › ${fullName}`),
  );
}

const unit = count('unit.json', (report) => ({
  passed: report.numPassedTests,
  failed: report.numFailedTests,
  names: failedIn(report.testResults),
}));
/**
 * A flaky journey passed on a retry: 40 expected, 2 flaky and 1 unexpected make 42 passed and 1
 * failed.
 */
const journeys = count('e2e.json', ({ stats, suites }) => ({
  passed: stats.expected + stats.flaky,
  failed: stats.unexpected,
  names: journeysThatAre('unexpected', suites),
  again: journeysThatAre('flaky', suites),
}));
const failed = unit.failed + journeys.failed;

/**
 * Without a report journeys.again is undefined, and the default prints nothing.
 */
function tell(title, lines = []) {
  if (lines.length > 0) console.log(`\n${title}:\n${lines.join('\n')}`);
}

if (broken.length > 0) console.log(`\nFailed: ${broken.join(' · ')}`);
tell('Failed tests', [...unit.names, ...journeys.names]);
tell('Needed a second try', journeys.again);
console.log(`\n${unit.passed + journeys.passed} passed, ${failed} failed`);
process.exit(broken.length + failed > 0 ? 1 : 0);
