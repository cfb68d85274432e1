/*
 * Sets up the test site, then runs the scripts of scripts/bench through tsx in order of their
 * names.
 */
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { PROJECT_ROOT } from './run-command.mjs';
import { runMain, setUp } from './setup.mjs';
import { TEST_SITE_STEP } from './setup-steps.mjs';

// Prints figures; a slow machine is no failure.
runMain(async () => {
  await setUp([TEST_SITE_STEP]);
  for (const script of readdirSync(join(PROJECT_ROOT, 'scripts/bench')).sort()) {
    console.log(`\n== ${script.replace(/\.ts$/, '')}`);
    // Waits for each script, so none disturbs another's figures; one that fails doesn't stop the
    // rest.
    spawnSync(process.execPath, ['node_modules/tsx/dist/cli.mjs', `scripts/bench/${script}`], {
      cwd: PROJECT_ROOT,
      stdio: 'inherit',
    });
  }
});
