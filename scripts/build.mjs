/*
 * Runs the setup step that builds the site and names its folder.
 */
import { runMain, setUp } from './setup.mjs';
import { SITE_STEP } from './setup-steps.mjs';

runMain(async () => {
  await setUp([SITE_STEP]);
  console.log('The site is in dist/.');
});
