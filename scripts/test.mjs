/*
 * Runs the project's checks one after another as child processes and sums up their results. It
 * first sets up the test site and Chromium, then empties the results folder. Each Vitest run
 * writes a JSON report there, from which the counts of passed and failed tests are read back. The
 * exit code is 1 if anything failed or no test passed.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { installChromium } from './chromium.mjs';
import { PROJECT_ROOT } from './run-command.mjs';
import { runMain, setUp } from './setup.mjs';
import { TEST_SITE_STEP } from './setup-steps.mjs';

const RESULTS = join(PROJECT_ROOT, 'test-results');

/** With "npm test -- src/view/map tests/options.test.ts" only these tests run. */
const NAMES = process.argv.slice(2);

runMain(async () => {
  await setUp([TEST_SITE_STEP]);
  installChromium();
  // A report left from an earlier run would otherwise be counted if Vitest crashed before writing
  // a new one.
  rmSync(RESULTS, { recursive: true, force: true });
  mkdirSync(RESULTS, { recursive: true });

  const tests = [
    vitest('unit tests', 'unit', []),
    vitest('browser tests', 'browser', ['--config', 'vitest.browser.config.ts']),
  ];
  const otherChecks = [
    { name: 'types', args: ['node_modules/typescript/bin/tsc', '--noEmit'] },
    { name: 'lint', args: ['node_modules/@biomejs/biome/bin/biome', 'check', '.'] },
    { name: 'unused code', args: ['node_modules/knip/bin/knip.js'] },
  ];
  // Types, lint and unused code concern the whole project, so they are left out when particular
  // tests are named.
  const checks = NAMES.length > 0 ? tests : [...otherChecks, ...tests];
  const lines = [];
  const total = { passed: 0, failed: 0 };
  for (const check of checks) {
    console.log(`\n== ${check.name}`);
    const { status } = spawnSync(process.execPath, check.args, { cwd: PROJECT_ROOT, stdio: 'inherit' });
    const counts = check.results ? readCounts(check.results) : null;
    total.passed += counts?.passed ?? 0;
    total.failed += counts?.failed ?? 0;
    // A run that fails without a failed test (a crash, a page error after the last test) still counts.
    if (status !== 0 && !counts?.failed) total.failed += 1;
    const tests = counts ? ` (${counts.passed} passed, ${counts.failed} failed)` : '';
    lines.push(`${status === 0 ? 'ok    ' : 'FAILED'} ${check.name}${tests}`);
  }
  console.log(`\n${lines.join('\n')}\n${total.passed} passed, ${total.failed} failed`);
  // A name that matches no test lets both runs succeed with 0 passed, and this still makes the
  // command fail.
  if (total.failed > 0 || total.passed === 0) process.exitCode = 1;
});

/**
 * A name may match tests in just one of the two runs, so with names given an empty run is allowed
 * to succeed.
 */
function vitest(name, id, args) {
  const results = join(RESULTS, `${id}.json`);
  return {
    name,
    results,
    args: [
      'node_modules/vitest/vitest.mjs',
      'run',
      ...args,
      ...NAMES,
      ...(NAMES.length > 0 ? ['--passWithNoTests'] : []),
      '--reporter=default',
      '--reporter=json',
      `--outputFile.json=${results}`,
    ],
  };
}

function readCounts(path) {
  try {
    const results = JSON.parse(readFileSync(path, 'utf8'));
    return { passed: results.numPassedTests, failed: results.numFailedTests };
  } catch {
    // A missing or broken report gives no counts; the exit status alone then decides whether the
    // check failed.
    return null;
  }
}
